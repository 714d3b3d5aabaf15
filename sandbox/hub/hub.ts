import { perScene, type BackEnd } from '../world';

const chance = perScene((world) => world.random('support codes'));

/** The customer portal's own service. */
export const hub: BackEnd = {
  path: 'hub',
  routes: ({ app, world }) => {
    // Each environment has an address of its own for it.
    for (const path of ['/v1/client-identification-code', '/api/client-identification-code'])
      app.get(path, async () => ({ code: String(Math.floor(chance(world)() * 1e6)).padStart(6, '0') }));
  },
};
