/*
 * Converts the broker's account books into the account lists of the hub's API. One function
 * selects a client's books for a fund, sorts them into three kinds and passes each to the builder
 * for its kind. The builders share the common fields, take their figures from the account summary
 * and return amounts as formatted money in the account's currency.
 */
import type { AccountBooks } from '../broker/accountBooks';
import { formatMoney } from '../broker/money';
import { getAccountSummary } from '../broker/summary';
import type { Fund } from '../funding/fundingCustomer';
import { type HubClient, getCustomerClient } from './hubClients';
import type { World } from '../world/world';

const buildCommonAccountFields = ({ account }: AccountBooks) => ({
  accountID: account.id,
  currency: account.currency,
  createdTime: new Date(account.openedAt).toISOString(),
  locked: account.disabled,
});

/**
 * The account number is the last part of the ID, so 001-004-7000002-001 gives 1. The margin rate
 * is the inverse of the leverage: 50 gives 0.02, and an account without margin figures gives 1.
 * Hedging, MT4 and the properties come from the tags set when the account was opened.
 */
function buildEngineAccount(userID: number, books: AccountBooks) {
  const { account, balance } = books;
  const { netAccountValue, unrealisedPL, margin } = getAccountSummary(books);
  const money = (amount: number) => formatMoney(amount, account.currency);
  const has = (tag: string) => account.tags.includes(tag);
  return {
    ...buildCommonAccountFields(books),
    accountNumber: Number(account.id.split('-').at(-1)),
    alias: account.displayName,
    accountType: 'marl',
    userID,
    NAV: money(netAccountValue),
    balance: money(balance),
    unrealizedPL: money(unrealisedPL),
    marginUsed: money(margin?.marginUsed ?? 0),
    marginAvailable: money(margin?.marginAvailable ?? 0),
    marginRate: String(1 / (margin?.marginLeverage ?? 1)),
    hedgingEnabled: has('HEDGING'),
    divisionTradingGroupID: 1,
    ...(has('MT4') && { mt4ServerID: 1, mt4AccountID: Number(account.fundingId) }),
    properties: ['MT4', 'SPREAD_BETTING'].filter(has).map((accountPropertyName) => ({ accountPropertyName })),
  };
}

/**
 * Unlike for MARL accounts, hedging is reported as enabled whatever the tags say. Without margin
 * figures, the margin fields show zero.
 */
function buildMt5Account(books: AccountBooks) {
  const { account, balance } = books;
  const { netAccountValue, unrealisedPL, margin } = getAccountSummary(books);
  const money = (amount: number) => formatMoney(amount, account.currency);
  return {
    ...buildCommonAccountFields(books),
    equity: money(netAccountValue),
    balance: money(balance),
    floating: money(unrealisedPL),
    margin: money(margin?.marginUsed ?? 0),
    marginFree: money(margin?.marginAvailable ?? 0),
    marginLevel: String(margin?.marginLevel ?? 0),
    hedgingEnabled: true,
  };
}

/**
 * Reads the spot part of the summary instead of the margin part. If there is none, free equity and
 * reserved amount are zero.
 */
function buildCryptoAccount(books: AccountBooks) {
  const { account, balance } = books;
  const { netAccountValue, netAssetsValue, spot } = getAccountSummary(books);
  const money = (amount: number) => formatMoney(amount, account.currency);
  return {
    ...buildCommonAccountFields(books),
    NAV: money(netAccountValue),
    balance: money(balance),
    cryptoValue: money(netAssetsValue),
    freeEquity: money(spot?.freeEquity ?? 0),
    reservedAmount: money(spot?.reservedAmount ?? 0),
  };
}

/** Returns a client's live or demo accounts, grouped by type. Defaults to the sandbox's customer. */
export function getHubAccounts(world: World, fund: Fund, client: HubClient = getCustomerClient(world)) {
  // The books are fetched on each call, so newly opened accounts and changed balances appear
  // without any cache to refresh.
  const all = client.books().filter(({ account }) => account.fund === fund);
  // MT5 is the fallback: types such as KGM and KEL, which the opening route assigns, are grouped
  // there.
  const getKind = ({ account }: AccountBooks) =>
    account.type === 'MARL' || account.type === 'CRYPTO' ? account.type : 'MT5';
  const filterByKind = (kind: string) => all.filter((books) => getKind(books) === kind);
  return {
    marl: filterByKind('MARL').map((books) => buildEngineAccount(client.user_id, books)),
    mt5: filterByKind('MT5').map(buildMt5Account),
    crypto: filterByKind('CRYPTO').map(buildCryptoAccount),
  };
}
