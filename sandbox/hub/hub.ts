/*
 * Connects the customer portal's routes to the state of the world. Handlers read and change that
 * state through the modules for accounts, funnel and configuration, and reject a request by
 * throwing `HubApiError` before they change anything. `hub` registers the groups of routes with
 * one shared context and adds the history routes, bound to the customer.
 */
import { defineSceneState, type BackEnd, type RouteContext } from '../world/world';
import { getHubAccounts } from './accounts';
import { getCustomerClient } from './hubClients';
import { getExperiments, getHubConfig, getHubOverrides, getHubUser, getRequestedFund } from './hubCustomer';
import { registerFunnelRoutes } from './funnel';
import { registerHistoryRoutes } from './historyRoutes';
import { isValidMt4Password, isValidMt5Password, registerAccountOpeningRoutes } from './accountOpening';
import { HubApiError } from './hubApiError';

/**
 * One source serves the whole scene, so successive requests draw further numbers from it. A draw
 * of 0.03125 becomes 31250 and is padded to 031250.
 */
const getSupportCodeRandomSource = defineSceneState((world) => world.random('support codes'));

function registerCustomerRoutes({ app, world }: RouteContext) {
  app.get('/v1/user', async () => getHubUser(world));

  app.patch('/v1/user', async ({ body }) => {
    // A missing body becomes an empty object and ends in 400. Any further fields are collected in
    // `more` and refused instead of being silently ignored.
    const { email, ...more } = (body ?? {}) as { email?: unknown };
    if (typeof email !== 'string' || !email.includes('@') || Object.keys(more).length > 0)
      throw new HubApiError(400, 'Only the email address can be changed.');
    world.user.email = email;
    return getHubUser(world);
  });

  app.get('/v1/divisionConfig', async ({ host }) => getHubConfig(world, `http://${host}`));
  app.get('/v1/instant-messaging', async () => getHubOverrides(world).messages);
  // Marked as needing no token, unlike the other routes registered here.
  app.get('/config.json', { config: { withoutToken: true } }, async () => getExperiments(world));
  // Accepts the app's log messages and drops them.
  for (const level of ['error', 'warning', 'info'])
    app.post(`/v1/log/${level}`, async (_request, reply) => reply.code(204).send());

  // The app uses either path, depending on the screen and the environment.
  for (const path of ['/v1/client-identification-code', '/api/client-identification-code'])
    app.get(path, async () => ({
      code: String(Math.floor(getSupportCodeRandomSource(world)() * 1e6)).padStart(6, '0'),
    }));
}

function registerAccountRoutes({ app, world }: RouteContext) {
  for (const path of ['/v1/accounts', '/v1/accountsWithoutDetails'])
    app.get(path, async (request) => getHubAccounts(world, getRequestedFund(request)));
  app.get('/v1/accounts/crypto', async (request) => getHubAccounts(world, getRequestedFund(request)).crypto);
  app.patch('/v1/accounts/marl', async (_request, reply) => reply.code(204).send());

  // The group of accounts, the last part of the path and the password rule belong together,
  // because MT4 and MT5 have different rules.
  const resets = [
    ['marl', 'reset-mt4-password', isValidMt4Password],
    ['mt5', 'reset-password', isValidMt5Password],
  ] as const;
  for (const [kind, action, isValidPassword] of resets)
    app.patch<{ Params: { id: string } }>(`/v1/account/${kind}/:id/${action}`, async (request, reply) => {
      const { id } = request.params;
      // Searches only the requested fund, so a demo account's id gives 404 in a request for live
      // accounts.
      if (!getHubAccounts(world, getRequestedFund(request))[kind].some(({ accountID }) => accountID === id))
        throw new HubApiError(404, `The customer has no account ${id}.`);
      if (!isValidPassword((request.body as { password?: unknown } | null)?.password))
        throw new HubApiError(400, 'The password does not meet the requirements.');
      // The new password has been checked but is not stored.
      return reply.code(204).send();
    });
}

/** Simulated back end for the customer portal. Provides the customer's data and opens accounts. */
export const hub: BackEnd = {
  path: 'hub',
  routes: (context) => {
    for (const group of [
      registerCustomerRoutes,
      registerAccountRoutes,
      registerFunnelRoutes,
      registerAccountOpeningRoutes,
    ])
      group(context);
    // Registered apart from the groups, because it also needs to know whose history to return. The
    // function ignores the request: here it is always the customer.
    registerHistoryRoutes(context, () => getCustomerClient(context.world));
  },
};
