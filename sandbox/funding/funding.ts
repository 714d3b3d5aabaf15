/*
 * Registers the HTTP routes of the funding service and exposes them as two back ends that share
 * one registration function. `funding` mounts the routes under an `/api` prefix, while
 * `backOfficeFunding` registers them directly on the app that it is given. Registration installs
 * the error handler first and then runs the route groups in order. The customer routes build their
 * answers from the `world` on each request and merge the overrides from /control over the
 * defaults.
 */
import type { BackEnd, RouteContext } from '../world/world';
import { divisions } from '../world/user';
import { registerAchRoutes } from './ach';
import { registerBankRoutes } from './bank/bankRoutes';
import { registerCardDepositRoutes } from './cards/cardDeposits';
import { registerCardProfileRoutes } from './cardProfiles';
import { getFundingConfig, getFundingUser, getRequestedFund, getTradingAccounts } from './fundingCustomer';
import { registerDepositRoutes } from './deposits';
import { notices } from './fundingNotices';
import { getFundingOverrides, mergeDeep } from './fundingOverrides';
import { registerPayPalRoutes } from './payPal';
import { FundingApiError } from './fundingApiError';
import { registerTransferRoutes } from './transfers';
import { registerWithdrawalRoutes } from './withdrawals';
import { registerZelmoRoutes } from './zelmo/zelmo';

function registerCustomerRoutes({ app, world }: RouteContext) {
  app.get('/v1/user', async () => getFundingUser(world));

  app.get('/v1/division-config', async (request) => getFundingConfig(world, `http://${request.host}`));

  app.get('/v1/experiments-config', async () => {
    // All four experiments share this object. That works because mergeDeep copies a record before
    // changing it, so an override for one experiment leaves the others alone.
    const everywhere = {
      divisions: Object.fromEntries(divisions.map((id) => [id, { isEnabled: true, percentage: 100 }])),
    };
    const funding = { cryptoDeposit: everywhere, cryptoWithdraw: everywhere, cryptoTransfer: everywhere };
    return { experiments: mergeDeep({ demo: everywhere, funding }, getFundingOverrides(world).experiments) };
  });

  app.get('/v1/trading-accounts', async (request) => ({
    accounts: getTradingAccounts(world, getRequestedFund(request)),
  }));

  app.get('/v1/instant-messaging', async () =>
    mergeDeep(world.scene.rules.fundingNotices ? notices : {}, getFundingOverrides(world).messages),
  );

  // Log entries from the app are accepted and dropped.
  for (const level of ['error', 'warning', 'info']) app.post(`/v1/log/${level}`, async () => ({}));
}

/** Register new groups of routes here. */
const routeGroups = [
  registerCustomerRoutes,
  registerDepositRoutes,
  registerAchRoutes,
  registerBankRoutes,
  registerCardProfileRoutes,
  registerWithdrawalRoutes,
  registerTransferRoutes,
  registerCardDepositRoutes,
  registerPayPalRoutes,
];

function registerFundingRoutes({ app, world }: RouteContext) {
  app.setErrorHandler((error, _request, reply) => {
    // Rethrowing passes any other error on to the enclosing error handler, so only funding errors
    // become a 422 response.
    if (!(error instanceof FundingApiError)) throw error;
    return reply.code(422).send(error.responseBody);
  });
  for (const group of routeGroups) group({ app, world });
  // The child scope adds the prefix for these routes and inherits the error handler set above.
  void app.register(async (scope) => registerZelmoRoutes({ app: scope, world }), { prefix: '/zelmo' });
}

/** Funding service for deposits, withdrawals and transfers. Payments change the balances of the broker's accounts. */
export const funding: BackEnd = {
  path: 'funding',
  routes: ({ app, world }) =>
    void app.register(async (scope) => registerFundingRoutes({ app: scope, world }), { prefix: '/api' }),
};

/** Funding API for back office pages. Requires no token, because the sandbox doesn't simulate the back office login. */
export const backOfficeFunding: BackEnd = { path: '', withoutToken: true, routes: registerFundingRoutes };
