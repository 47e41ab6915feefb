import { expect, test } from 'vitest';
import * as routes from './routes';

// The route table is checked by the exports' names, but the router uses the routes' own names.
test('every route bears the name that it is exported under', () => {
  for (const [exported, route] of Object.entries(routes)) {
    const { name } = typeof route === 'function' ? route({} as never) : route;
    expect(name).toBe(exported);
  }
});
