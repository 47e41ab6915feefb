import { Refusal } from './answers';
import type { Service } from './app';
import { type App, isRecord } from './http';
import { escapeHtml, page } from './page';
import type { ReceivedRequest } from './requests';
import { cloud, type PushMessage } from './world/cloud';
import { configuration } from './world/configuration';
import { type Mail, mailbox } from './world/mail';
import { sessions } from './world/sessions';
import { type Settings, settings } from './world/settings';
import { users } from './world/users';

/** What only tests and developers may do. The real service has no such paths. */
export function registerControl(app: App, service: Service): void {
  app.get('/_control/', () => page('The local service', overview()));

  app.post('/_control/reset', ({ json }) => {
    service.reset(timeOf(json.optionalText('now')));
    return {};
  });

  app.get('/_control/requests', ({ query }) => {
    const path = query.get('path');
    const method = query.get('method');
    const fits = (request: ReceivedRequest) =>
      (path === null || request.path === path) && (method === null || request.method === method);
    return service.requests.received.filter(fits);
  });
  app.delete('/_control/requests', () => {
    service.requests.received = [];
    return {};
  });

  app.post('/_control/fail', ({ json }) => {
    service.interventions.fail({
      method: json.optionalText('method'),
      path: json.text('path'),
      status: json.integer('status'),
      body: json.raw('body') ?? '',
      times: json.optionalNumber('times') ?? 1,
    });
    return {};
  });
  app.post('/_control/delay', ({ json }) => {
    service.interventions.delay({
      method: json.optionalText('method'),
      path: json.text('path'),
      milliseconds: json.number('milliseconds'),
      times: json.optionalNumber('times') ?? 1,
    });
    return {};
  });
  app.delete('/_control/fail', () => {
    service.interventions.clear();
    return {};
  });

  app.get('/_control/time', ({ world }) => ({ now: world.clock.date().toISOString() }));
  app.post('/_control/time', ({ world, json }) => {
    const time = timeOf(json.optionalText('now')) ?? world.clock.now();
    world.clock.moveTo(time + (json.optionalNumber('advanceSeconds') ?? 0) * 1000);
    return { now: world.clock.date().toISOString() };
  });

  app.get('/_control/settings', ({ world }) => settings(world));
  app.post('/_control/settings', ({ world, body }) => {
    const current = settings(world);
    const changes = isRecord(body.json) ? body.json : {};
    for (const name of Object.keys(changes)) {
      if (!(name in current)) throw new Refusal(400, `There is no setting ${name}`);
    }
    return Object.assign(current, changes as Partial<Settings>);
  });

  app.post('/_control/config', ({ world, body }) => {
    if (!isRecord(body.json)) throw new Refusal(400, 'Send an object of keys and values');
    return Object.assign(configuration(world).changes, body.json);
  });

  app.post('/_control/push', ({ world, body }) => {
    if (!isRecord(body.json) || !isRecord(body.json.data)) {
      throw new Refusal(400, 'Send {"data": {"type": …}, "notification": {…}}');
    }
    const message = body.json as unknown as PushMessage;
    return { delivered: cloud(world).push(message) };
  });

  app.get('/_control/cloud', ({ world }) => {
    const { documents, crashes, events, userProperties } = cloud(world);
    return { documents: Object.fromEntries(documents), crashes, events, userProperties };
  });

  app.post('/_control/logout', ({ world, json }) => {
    const user = users(world).withEmail(json.text('email'));
    if (!user) throw new Refusal(404, 'There is no such account');
    sessions(world).closeAll(user);
    sessions(world).mustLogOut.add(user.id);
    return {};
  });

  app.get('/_control/mail', ({ world, request }) => {
    const mails = mailbox(world).mails;
    const wantsPage = request.headers.accept?.includes('text/html') ?? false;
    return wantsPage
      ? page('Mailbox', mails.map(mailArticle).join('') || '<p>Nothing yet.</p>')
      : mails;
  });
}

function timeOf(text: string | undefined): number | undefined {
  const time = text === undefined ? undefined : Date.parse(text);
  if (Number.isNaN(time)) throw new Refusal(400, 'now is no date');
  return time;
}

function overview(): string {
  return `<p>Accounts: member@example.com, new@example.com and staff@example.com, all with the
    password <code>velmora-demo</code>.</p>
    <p><a href="/_control/mail">Mailbox</a> · <a href="/_control/requests">Requests</a> ·
    <a href="/_control/settings">Settings</a> · <a href="/_control/cloud">Cloud services</a></p>`;
}

function mailArticle(mail: Mail): string {
  const link = mail.link
    ? `<p><a href="${escapeHtml(mail.link)}">${escapeHtml(mail.link)}</a></p>`
    : '';
  return `<article><h2>${escapeHtml(mail.subject)}</h2><small>${escapeHtml(mail.to)}, ${mail.sentAt}</small>
    <p>${escapeHtml(mail.text)}</p>${mail.code ? `<p><strong>${escapeHtml(mail.code)}</strong></p>` : ''}${link}</article>`;
}
