/*
 * Adds the switches with which tests and developers steer the running service: they reset it, read
 * its request log, make requests fail or wait, move the clock and change settings. Handlers use
 * the service or the world of their call, so after a reset they work on the new world. mayControl
 * decides from the address and origin of a request whether it may use them, and the service asks
 * it before a handler runs.
 */
import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';
import { Refusal } from './answers';
import type { Service } from './app';
import { type App, type Call, requestUrl } from './http';
import { page } from './page';
import type { ReceivedRequest } from './requests';
import { type Settings, settings } from './world/settings';
import { type User, users } from './world/users';

/**
 * Paths for tests and developers, which the real service doesn't have. Those that change a single
 * area, such as a balance, are next to the requests of that area.
 */
export function registerControl(app: App, service: Service): void {
  app.get('/_control/', () => page('The local service', overview()));

  app.post('/_control/reset', ({ json }) => {
    // The date is parsed first, so an invalid one is refused before anything is reset.
    service.reset(timeOf(json.optionalText('now')));
    return {};
  });

  app.get('/_control/requests', ({ query }) => {
    const path = query.get('path');
    const method = query.get('method');
    // A filter missing from the query fits every request, so ?path=/a alone finds all methods. The
    // path must be equal, not just begin the same.
    const fits = (request: ReceivedRequest) =>
      (path === null || request.path === path) && (method === null || request.method === method);
    return service.requests.received.filter(fits);
  });
  app.delete('/_control/requests', () => {
    service.requests.clear();
    return {};
  });

  app.post('/_control/fail', ({ json }) => {
    // Only path and status are required. Without the rest, the body is empty, the handler doesn't
    // run and times is 1.
    service.interventions.fail({
      method: json.optionalText('method'),
      path: json.text('path'),
      status: json.integer('status'),
      body: json.raw('body') ?? '',
      acts: json.has('acts') && json.truth('acts'),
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
    // now is applied before advanceSeconds, so both can be sent together: 12:00 with 90 gives
    // 12:01:30. With neither, the time simply runs on.
    world.clock.moveTo(timeOf(json.optionalText('now')) ?? world.clock.now());
    world.clock.advance((json.optionalNumber('advanceSeconds') ?? 0) * 1000);
    return { now: world.clock.date().toISOString() };
  });

  app.get('/_control/settings', ({ world }) => settings(world));
  app.post('/_control/settings', ({ world, json }) => {
    const current = settings(world);
    const changes = json.all();
    // All names are checked before anything is assigned, so one unknown name leaves every setting
    // as it was.
    for (const name of Object.keys(changes)) {
      if (!(name in current)) throw new Refusal(400, `There is no setting ${name}`);
    }
    return Object.assign(current, changes as Partial<Settings>);
  });
}

/**
 * Any web page can make a browser send requests here, from its own origin or from a domain that it
 * has pointed at this machine.
 */
export function mayControl(request: IncomingMessage): boolean {
  const { origin, hostname } = requestUrl(request);
  // A domain pointed at this machine is neither localhost nor an address, so it fails here. isIP
  // doesn't accept the brackets of [::1], so they are removed first.
  const isOwnName = hostname === 'localhost' || isIP(hostname.replace(/^\[|]$/g, '')) !== 0;
  // A page on localhost:3000 has another origin than a service on localhost:8000 and is refused.
  // Without an Origin header, as from a command line, only the host name decides.
  return isOwnName && (request.headers.origin ?? origin) === origin;
}

/** The account with the e-mail address in the body. */
export function namedAccount({ world, json }: Call): User {
  const user = users(world).withEmail(json.text('email'));
  if (user) return user;
  throw new Refusal(404, 'There is no such account');
}

function timeOf(text: string | undefined): number | undefined {
  const time = text === undefined ? undefined : Date.parse(text);
  // Number.isNaN is false for undefined, so a missing date passes through and only a text that
  // can't be parsed is refused.
  if (Number.isNaN(time)) throw new Refusal(400, 'now is no date');
  return time;
}

function overview(): string {
  return `<p>Accounts: member@example.com, new@example.com and staff@example.com, all with the
    password <code>velmora-demo</code>.</p>
    <p><a href="/_control/mail">Mailbox</a> · <a href="/_control/requests">Requests</a> ·
    <a href="/_control/settings">Settings</a> · <a href="/_control/cloud">Cloud services</a></p>`;
}
