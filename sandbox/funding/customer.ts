import type { FastifyRequest } from 'fastify';
import { brokerOf } from '../broker/broker';
import type { Books } from '../broker/books';
import { moneyText } from '../broker/money';
import { summaryOf } from '../broker/summary';
import type { Account } from '../world/user';
import type { World } from '../world/world';
import { divisionConfig, divisionOf } from './divisions';
import { ledgerOf } from './ledger';
import { layOver, overlayOf } from './overlay';
import { discriminatorOf } from './parties';

export type Fund = Account['fund'];

/** A request may be for live or for practice accounts; the back office doesn't always say. */
export const fundOf = ({ headers }: FastifyRequest): Fund => (headers['app-env'] === 'demo' ? 'DEMO' : 'LIVE');

/** The customer as the funding service knows him. */
export function userOf(world: World) {
  const { user, scene } = world;
  const { address } = divisionOf(scene.division);
  const [firstName, ...lastNames] = user.name.split(' ');
  return layOver(
    {
      user_id: Number(user.engineId),
      one_id: user.oneId,
      username: 'amorgan',
      email: user.email,
      full_name: user.name,
      first_name: firstName,
      last_name: lastNames.join(' '),
      division_id: scene.division,
      country_code: address.country_code,
      addresses: [{ address_type: 'Primary', address2: '', ...address }],
      entity_type: 'individual',
      segmentation_percentage: '0.42',
      is_ira: scene.rules.isIra ?? false,
      is_9vr: false,
      can_deposit: true,
      can_withdraw: true,
      user_status: { stopOfferingLurvo: false },
    },
    overlayOf(world).user,
  );
}

/** What the customer's division allows. `origin` is the sandbox's own, for the links in it. */
export const configOf = (world: World, origin = '') =>
  layOver(divisionConfig(world.scene.division, origin), overlayOf(world).config);

/** What the account could give now: no more than it has, and never less than nothing. */
function freeMoney(books: Books) {
  const { balance, margin, spot } = summaryOf(books);
  return Math.max(0, Math.min(balance, margin?.marginAvailable ?? spot!.freeEquity));
}

function tradingAccount(world: World, books: Books) {
  const { account, balance } = books;
  const { id, fundingId, currency, disabled } = account;
  const isMarl = account.type === 'MARL';
  const money = (amount: number) => moneyText(amount, currency);
  return layOver(
    {
      account_id: fundingId,
      account_identifier: isMarl ? '' : id,
      ng_account_id: isMarl ? id : '',
      display_name: isMarl ? '' : id,
      name: account.displayName,
      currency,
      balance: money(balance),
      margin_avail: money(freeMoney(books)),
      discriminator: discriminatorOf(account),
      account_type: isMarl ? account.tags.filter((tag) => tag === 'MT4') : ['MT5'],
      locked: disabled,
      is_mt5_paxos_disabled: account.type === 'CRYPTO' && disabled,
      ach_advances_pending: money(ledgerOf(world).creditAhead(id)),
      ach_in_flight_balance: money(0),
    },
    overlayOf(world).accounts[fundingId] ?? {},
  );
}

export type TradingAccount = ReturnType<typeof tradingAccount>;

const booksIn = (world: World, fund: Fund) => brokerOf(world).allBooks.filter(({ account }) => account.fund === fund);

export const tradingAccountsOf = (world: World, fund: Fund) =>
  booksIn(world, fund).map((books) => tradingAccount(world, books));

/** The forms in which a request may name an account. */
export interface AccountName {
  id?: string | number;
  account_login?: string;
  ng_account_id?: string;
}

/** The account that a request means, when it is one of the fund. */
export function findAccount(world: World, fund: Fund, name: AccountName | null | undefined) {
  const { id, account_login, ng_account_id } = name ?? {};
  const books = booksIn(world, fund).find(({ account }) => {
    if (id != null) return String(account.fundingId) === String(id);
    return [account_login, ng_account_id].includes(account.id);
  });
  return books && { books, record: tradingAccount(world, books) };
}
