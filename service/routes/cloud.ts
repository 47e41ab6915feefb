/*
 * Collects what apps report, such as documents, crashes, events and user properties, and gives
 * them configuration, push tokens and attribution results. Everything gathered sits in the world's
 * cloud state. The /_control routes work on the same world from the other side: they override
 * configuration, deliver a push message and read back what has been collected.
 */
import { Refusal } from '../answers';
import { namedAccount } from '../control';
import { type App, isRecord } from '../http';
import { cloud, type PushMessage } from '../world/cloud';
import { configuration } from '../world/configuration';

export function register(app: App): void {
  app.get('/cloud/config', ({ world, origin, request }) =>
    configuration(world).values(origin, request.headers['accept-language']),
  );

  app.post('/cloud/documents/:collection', ({ world, params, body }) => {
    if (!isRecord(body.json)) throw new Refusal(400, { detail: 'A document is a JSON object.' });
    return { id: cloud(world).addDocument(params.collection ?? '', body.json) };
  });

  app.post('/cloud/crash', ({ world, body }) => {
    cloud(world).crashes.push(body.json);
    return {};
  });

  app.post('/cloud/events', ({ world, json }) => {
    cloud(world).events.push(...json.list('events'));
    return {};
  });

  app.post('/cloud/user-properties', ({ world, json }) => {
    const properties = json.raw('properties');
    if (!isRecord(properties)) throw new Refusal(400, { detail: 'Properties are a JSON object.' });
    // Merges by key: sending {a: 1} and later {b: 2} leaves both, and a repeated key takes the
    // newer value.
    Object.assign(cloud(world).userProperties, properties);
    return {};
  });

  app.post('/cloud/attribution', ({ world, json }) => {
    const installation = json.text('installationId');
    const { installations, events } = cloud(world);
    // Attribution events join the ordinary ones in a single list. The tag is written last, so it
    // replaces any "to" that the event brought along.
    if (json.has('event')) events.push({ ...(json.raw('event') as object), to: 'attribution' });
    // Has to be read before the id is added; otherwise no launch would ever count as the first.
    // The same id gets true once, then false.
    const isFirst = !installations.has(installation);
    installations.add(installation);
    return { payload: { is_first_launch: isFirst, af_status: 'Organic' } };
  });

  app.post('/cloud/push/token', ({ world }) => ({ token: cloud(world).registerDevice() }));

  // Object.assign returns its target, so the answer shows all overrides gathered so far, not just
  // the new ones.
  app.post('/_control/config', ({ world, json }) =>
    Object.assign(configuration(world).changes, json.all()),
  );

  app.post('/_control/push', (call) => {
    // The address only selects the receiver and is kept out of the delivered message.
    const { email, ...message } = call.json.all();
    if (!isRecord(message.data)) {
      throw new Refusal(400, 'Send {"data": {"type": …}, "notification": {…}, "email": …}');
    }
    const receiver = email === undefined ? undefined : namedAccount(call).id;
    return { delivered: cloud(call.world).push(message as unknown as PushMessage, receiver) };
  });

  app.get('/_control/cloud', ({ world }) => {
    const { documents, crashes, events, userProperties } = cloud(world);
    // Documents are converted because a Map would turn into an empty object in JSON.
    return { documents: Object.fromEntries(documents), crashes, events, userProperties };
  });
}
