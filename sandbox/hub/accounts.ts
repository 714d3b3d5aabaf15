import type { Books } from '../broker/books';
import { moneyText } from '../broker/money';
import { summaryOf } from '../broker/summary';
import type { Fund } from '../funding/customer';
import { type HubClient, customerOf } from './clients';
import type { World } from '../world/world';

const common = ({ account }: Books) => ({
  accountID: account.id,
  currency: account.currency,
  createdTime: new Date(account.openedAt).toISOString(),
  locked: account.disabled,
});

function engineAccount(userID: number, books: Books) {
  const { account, balance } = books;
  const { netAccountValue, unrealisedPL, margin } = summaryOf(books);
  const money = (amount: number) => moneyText(amount, account.currency);
  const has = (tag: string) => account.tags.includes(tag);
  return {
    ...common(books),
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

function mt5Account(books: Books) {
  const { account, balance } = books;
  const { netAccountValue, unrealisedPL, margin } = summaryOf(books);
  const money = (amount: number) => moneyText(amount, account.currency);
  return {
    ...common(books),
    equity: money(netAccountValue),
    balance: money(balance),
    floating: money(unrealisedPL),
    margin: money(margin?.marginUsed ?? 0),
    marginFree: money(margin?.marginAvailable ?? 0),
    marginLevel: String(margin?.marginLevel ?? 0),
    hedgingEnabled: true,
  };
}

function cryptoAccount(books: Books) {
  const { account, balance } = books;
  const { netAccountValue, netAssetsValue, spot } = summaryOf(books);
  const money = (amount: number) => moneyText(amount, account.currency);
  return {
    ...common(books),
    NAV: money(netAccountValue),
    balance: money(balance),
    cryptoValue: money(netAssetsValue),
    freeEquity: money(spot?.freeEquity ?? 0),
    reservedAmount: money(spot?.reservedAmount ?? 0),
  };
}

/** A client's accounts of a fund, by kind; without one, the customer's. */
export function hubAccountsOf(world: World, fund: Fund, client: HubClient = customerOf(world)) {
  const all = client.books().filter(({ account }) => account.fund === fund);
  const kindOf = ({ account }: Books) => (account.type === 'MARL' || account.type === 'CRYPTO' ? account.type : 'MT5');
  const ofKind = (kind: string) => all.filter((books) => kindOf(books) === kind);
  return {
    marl: ofKind('MARL').map((books) => engineAccount(client.user_id, books)),
    mt5: ofKind('MT5').map(mt5Account),
    crypto: ofKind('CRYPTO').map(cryptoAccount),
  };
}
