import type { FastifyRequest } from 'fastify';
import { getBroker } from '../broker/broker';
import type { AccountBooks } from '../broker/accountBooks';
import { formatMoney } from '../broker/money';
import { getAccountSummary } from '../broker/summary';
import type { Account } from '../world/user';
import type { World } from '../world/world';
import { buildDivisionConfig, getDivision } from './divisions';
import { getLedger } from './ledger';
import { getFundingOverrides, mergeDeep } from './fundingOverrides';
import { getAccountDiscriminator } from './transferParties';

export type Fund = Account['fund'];

/**
 * Returns whether a request is for live or demo accounts. Defaults to live, because the back office doesn't always
 * specify it.
 */
export const getRequestedFund = ({ headers }: FastifyRequest): Fund =>
  headers['app-env'] === 'demo' ? 'DEMO' : 'LIVE';

export function getFundingUser(world: World) {
  const { user, scene } = world;
  const { address } = getDivision(scene.division);
  const [firstName, ...lastNames] = user.name.split(' ');
  return mergeDeep(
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
    getFundingOverrides(world).user,
  );
}

/** Returns the settings for the customer's division. `origin` is the sandbox's URL, used for links. */
export const getFundingConfig = (world: World, origin = '') =>
  mergeDeep(buildDivisionConfig(world.scene.division, origin), getFundingOverrides(world).config);

/** Returns the amount available for withdrawals. It is limited to the balance, but never negative. */
function getWithdrawableAmount(books: AccountBooks) {
  const { balance, margin, spot } = getAccountSummary(books);
  return Math.max(0, Math.min(balance, margin?.marginAvailable ?? spot!.freeEquity));
}

function buildTradingAccountResponse(world: World, books: AccountBooks) {
  const { account, balance } = books;
  const { id, fundingId, currency, disabled } = account;
  const isMarl = account.type === 'MARL';
  const money = (amount: number) => formatMoney(amount, currency);
  return mergeDeep(
    {
      account_id: fundingId,
      account_identifier: isMarl ? '' : id,
      ng_account_id: isMarl ? id : '',
      display_name: isMarl ? '' : id,
      name: account.displayName,
      currency,
      balance: money(balance),
      margin_avail: money(getWithdrawableAmount(books)),
      discriminator: getAccountDiscriminator(account),
      account_type: isMarl ? account.tags.filter((tag) => tag === 'MT4') : ['MT5'],
      locked: disabled,
      is_mt5_paxos_disabled: account.type === 'CRYPTO' && disabled,
      ach_advances_pending: money(getLedger(world).getAdvanceCredit(id)),
      ach_in_flight_balance: money(0),
    },
    getFundingOverrides(world).accounts[fundingId] ?? {},
  );
}

export type TradingAccount = ReturnType<typeof buildTradingAccountResponse>;

const getBooksByFund = (world: World, fund: Fund) =>
  getBroker(world).allBooks.filter(({ account }) => account.fund === fund);

export const getTradingAccounts = (world: World, fund: Fund) =>
  getBooksByFund(world, fund).map((books) => buildTradingAccountResponse(world, books));

/** Account identifier in a request. Only one of the fields is required. */
export interface AccountReference {
  id?: string | number;
  account_login?: string;
  ng_account_id?: string;
}

/** Returns the account that a request refers to, or undefined if there is no such live or demo account. */
export function findTradingAccount(world: World, fund: Fund, name: AccountReference | null | undefined) {
  const { id, account_login, ng_account_id } = name ?? {};
  const books = getBooksByFund(world, fund).find(({ account }) => {
    if (id != null) return String(account.fundingId) === String(id);
    return [account_login, ng_account_id].includes(account.id);
  });
  return books && { books, record: buildTradingAccountResponse(world, books) };
}
