/*
 * Serves the hub's routes for opening, reading and renaming accounts. Both opening routes take the
 * fund from the request, refuse during maintenance, check the input against the hub's
 * configuration and the account limits, and only then ask the broker to open the account. A failed
 * check throws a 400 error, so nothing is created or changed. Reading and renaming first look the
 * account up within the requested fund.
 */
import * as v from 'valibot';
import { getBroker } from '../broker/broker';
import type { Fund } from '../funding/fundingCustomer';
import type { RouteContext, World } from '../world/world';
import { getHubAccounts } from './accounts';
import { getHubConfig, getHubUser, getRequestedFund } from './hubCustomer';
import { HubApiError } from './hubApiError';

/** Time until a new MT5 account is available. */
const mt5AccountCreationMs = 25_000;

const currencies = ['AUD', 'CAD', 'CHF', 'EUR', 'GBP', 'HKD', 'JPY', 'SGD', 'USD'];

const throwBadRequest = (message: string): never => {
  throw new HubApiError(400, message);
};

/** Whether the time is within the weekly maintenance window, from Friday 21:00 to Saturday 04:00 UTC. */
function isMaintenanceTime(time: number) {
  const date = new Date(time);
  const [day, hour] = [date.getUTCDay(), date.getUTCHours()];
  // Saturday 03:59 UTC is inside the window and 04:00 is outside.
  return (day === 5 && hour >= 21) || (day === 6 && hour < 4);
}

/**
 * Returns how many of the four character types the password contains, or 0 if its length or any character is invalid.
 */
function countCharacterTypes(password: unknown) {
  // Accepts 8 to 15 printable ASCII characters, including the space.
  if (typeof password !== 'string' || !/^[ -~]{8,15}$/.test(password)) return 0;
  // The last group leaves out the space, the double quote and the angle brackets. They are allowed
  // in a password but don't count towards a type.
  const kinds = [/[a-z]/, /[A-Z]/, /\d/, /[!#-/:;=?@[-`{-~]/];
  return kinds.filter((kind) => kind.test(password)).length;
}

const hasEnoughCharacterTypes = (password: unknown, kinds: number) => countCharacterTypes(password) >= kinds;

/**
 * Three of the four types are enough here, while MT5 needs all four. Letters in both cases with a
 * digit therefore pass for MT4 only.
 */
export const isValidMt4Password = (password: unknown) => hasEnoughCharacterTypes(password, 3);
export const isValidMt5Password = (password: unknown) => hasEnoughCharacterTypes(password, 4);

/**
 * A rename passes the account's own ID, so that keeping the current name isn't a conflict. Names
 * are compared exactly, and only among the MARL accounts of the same fund.
 */
function checkAccountName(world: World, fund: Fund, name: string, accountId?: string) {
  const isTaken = getHubAccounts(world, fund).marl.some(
    ({ alias, accountID }) => alias === name && accountID !== accountId,
  );
  if (!name.trim()) throwBadRequest('The name is empty.');
  if (/[<>|"\\]/.test(name) || name.length > 30)
    throwBadRequest('The name is too long or contains an invalid character.');
  if (isTaken) throwBadRequest('Another account already has this name.');
}

const account = v.object({
  alias: v.string(),
  currency: v.picklist(currencies),
  marginRate: v.optional(v.nullable(v.number())),
  isSpreadBetting: v.optional(v.boolean(), false),
  isHedging: v.optional(v.boolean(), false),
  isMt4: v.optional(v.boolean(), false),
  password: v.optional(v.nullable(v.string())),
});

export function registerAccountOpeningRoutes({ app, world }: RouteContext) {
  const config = (origin: string) => getHubConfig(world, origin);
  // Accounts still being opened count too. Otherwise, repeated requests during the MT5 delay could
  // exceed the limit.
  const countAccounts = (fund: Fund, isOfKind: (type: string) => boolean) => {
    const broker = getBroker(world);
    const all = [...world.user.accounts, ...broker.accountsBeingOpened];
    return all.filter((existing) => existing.fund === fund && isOfKind(existing.type)).length;
  };

  app.post('/v1/account', async (request, reply) => {
    const fund = getRequestedFund(request);
    if (isMaintenanceTime(world.clock.now())) throwBadRequest('Maintenance window');
    const result = v.safeParse(account, request.body);
    // The return is needed for type narrowing: TypeScript doesn't treat a call to this arrow
    // function as the end of the path, and result.output is available only after success.
    if (!result.success) return throwBadRequest('A field is missing, or the currency is not available.');
    const { alias, currency, marginRate, isSpreadBetting, isHedging, isMt4, password } = result.output;
    const { marl, spreadBetting, hedging, leverage } = config('');
    checkAccountName(world, fund, alias);
    // An MT4 account needs a valid password, and for any other account, sending a password at all
    // is an error.
    if (isMt4 ? !isValidMt4Password(password) : password != null)
      throwBadRequest('The password does not meet the requirements.');
    if (isSpreadBetting && !spreadBetting.allowedCountryCodes.includes(getHubUser(world).country))
      throwBadRequest('Spread betting is not available.');
    if (isHedging && !hedging.isEnabled) throwBadRequest('Hedging is not available.');
    // The configuration holds leverages, but the request holds a margin rate, so a leverage of 50
    // allows 0.02. The tolerance accepts rates that lost digits as decimal text, such as
    // 0.0333333333 for 1/30.
    const rates = Object.values(leverage.divisionTradingGroups).map((group) => 1 / group.leverage);
    if (marginRate != null && !rates.some((rate) => Math.abs(rate - marginRate) < 1e-9))
      throwBadRequest('The margin rate is not available.');
    if (countAccounts(fund, (type) => type === 'MARL') >= marl.subaccountLimit)
      throwBadRequest('The maximum number of accounts has been reached.');

    const newAccount = getBroker(world).openAccount({ displayName: alias, type: 'MARL', currency, fund });
    // The account list reads these tags back to report hedging, the MT4 login and the account's
    // properties.
    newAccount.tags.push(
      ...(isMt4 ? ['MT4'] : []),
      ...(isSpreadBetting ? ['SPREAD_BETTING'] : []),
      ...(isHedging ? ['HEDGING'] : []),
    );
    return reply.code(201).send({ accountID: newAccount.id });
  });

  app.post('/v1/account/mt5', async (request, reply) => {
    const fund = getRequestedFund(request);
    if (isMaintenanceTime(world.clock.now())) throwBadRequest('Maintenance window');
    const { currency = '', password } = (request.body ?? {}) as { currency?: string; password?: string };
    const { mt5 } = config('');
    // Live and demo accounts have separate currency lists.
    const offeredCurrencies = mt5.mt5Currencies[fund === 'LIVE' ? 'live' : 'demo'];
    if (!mt5.isEnabled) throwBadRequest('MT5 accounts are not available.');
    if (!offeredCurrencies.includes(currency)) throwBadRequest('The currency is not available.');
    if (!isValidMt5Password(password)) throwBadRequest('The password does not meet the requirements.');
    // Any type other than MARL and CRYPTO counts as MT5, which matches the grouping in the account
    // list.
    if (countAccounts(fund, (type) => type !== 'MARL' && type !== 'CRYPTO') >= mt5.subaccountLimit)
      throwBadRequest('The maximum number of accounts has been reached.');
    const kgmDivisionId = 13;
    const account = getBroker(world).openAccount(
      {
        displayName: `TORVEK One ${currency}`,
        type: world.scene.division === kgmDivisionId ? 'KGM' : 'KEL',
        currency,
        fund,
      },
      mt5AccountCreationMs,
    );
    // The ID is returned at once, although the account becomes available only after the delay.
    return reply.code(201).send({ mt5UserID: account.id });
  });

  // An account of the other fund gives 404, just like an unknown ID.
  const getMarlAccount = (fund: Fund, id: string) => {
    const record = getHubAccounts(world, fund).marl.find(({ accountID }) => accountID === id);
    if (!record) throw new HubApiError(404, `The customer has no account ${id}.`);
    return record;
  };

  app.get<{ Params: { id: string } }>('/v1/accounts/marl/:id', async (request) =>
    getMarlAccount(getRequestedFund(request), request.params.id),
  );

  app.patch<{ Params: { id: string } }>('/v1/account/:id', async (request) => {
    const fund = getRequestedFund(request);
    const { id } = request.params;
    // Called only for its 404 error, so that an unknown account is reported before a bad name.
    getMarlAccount(fund, id);
    // A missing alias ends up as an empty name, which the name check rejects.
    const { alias = '' } = (request.body ?? {}) as { alias?: string };
    checkAccountName(world, fund, alias, id);
    getBroker(world).getBooks(id).account.displayName = alias;
    // Looked up again because the record is built from the books on each call, so this one
    // contains the new name.
    return getMarlAccount(fund, id);
  });
}
