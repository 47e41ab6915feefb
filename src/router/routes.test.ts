import { expect, test } from 'vitest';
import * as routes from './routes';

// The route table is checked by the names of the exports, and the router goes by the routes' own.
test('every route bears the name that it is exported under', () => {
  for (const [exported, route] of Object.entries(routes)) {
    const { name } = typeof route === 'function' ? route({} as never) : route;
    expect(name).toBe(exported);
  }
});
