import { perScene, type BackEnd, type Place } from '../world/world';
import { hubAccountsOf } from './accounts';
import { customerOf } from './clients';
import { experimentsOf, fundOf, hubConfigOf, hubOverlayOf, hubUserOf } from './customer';
import { funnelRoutes } from './funnel';
import { historyRoutes } from './history';
import { isMt4Password, isMt5Password, openingRoutes } from './opening';
import { HubRefusal } from './refusal';

const chance = perScene((world) => world.random('support codes'));

function customerRoutes({ app, world }: Place) {
  app.get('/v1/user', async () => hubUserOf(world));

  app.patch('/v1/user', async ({ body }) => {
    const { email, ...more } = (body ?? {}) as { email?: unknown };
    if (typeof email !== 'string' || !email.includes('@') || Object.keys(more).length > 0)
      throw new HubRefusal(400, 'Only the e-mail address can be changed.');
    world.user.email = email;
    return hubUserOf(world);
  });

  app.get('/v1/divisionConfig', async ({ host }) => hubConfigOf(world, `http://${host}`));
  app.get('/v1/instant-messaging', async () => hubOverlayOf(world).messages);
  app.get('/config.json', { config: { withoutToken: true } }, async () => experimentsOf(world));
  for (const level of ['error', 'warning', 'info'])
    app.post(`/v1/log/${level}`, async (_request, reply) => reply.code(204).send());

  // Each environment has an address of its own for it.
  for (const path of ['/v1/client-identification-code', '/api/client-identification-code'])
    app.get(path, async () => ({ code: String(Math.floor(chance(world)() * 1e6)).padStart(6, '0') }));
}

function accountRoutes({ app, world }: Place) {
  for (const path of ['/v1/accounts', '/v1/accountsWithoutDetails'])
    app.get(path, async (request) => hubAccountsOf(world, fundOf(request)));
  app.get('/v1/accounts/crypto', async (request) => hubAccountsOf(world, fundOf(request)).crypto);
  app.patch('/v1/accounts/marl', async (_request, reply) => reply.code(204).send());

  const resets = [
    ['marl', 'reset-mt4-password', isMt4Password],
    ['mt5', 'reset-password', isMt5Password],
  ] as const;
  for (const [kind, action, isGood] of resets)
    app.patch<{ Params: { id: string } }>(`/v1/account/${kind}/:id/${action}`, async (request, reply) => {
      const { id } = request.params;
      if (!hubAccountsOf(world, fundOf(request))[kind].some(({ accountID }) => accountID === id))
        throw new HubRefusal(404, `The customer has no account ${id}.`);
      if (!isGood((request.body as { password?: unknown } | null)?.password))
        throw new HubRefusal(400, 'The password does not keep to the rules.');
      return reply.code(204).send();
    });
}

/** The customer portal's own service: who the customer is, his accounts, and how he gets more of them. */
export const hub: BackEnd = {
  path: 'hub',
  routes: (place) => {
    for (const group of [customerRoutes, accountRoutes, funnelRoutes, openingRoutes]) group(place);
    historyRoutes(place, () => customerOf(place.world));
  },
};
