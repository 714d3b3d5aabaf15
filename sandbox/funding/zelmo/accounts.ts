import { brokerOf } from '../../broker/broker';
import type { Books } from '../../broker/books';
import { moneyText } from '../../broker/money';
import { summaryOf } from '../../broker/summary';
import { perScene, type World } from '../../world/world';
import { ZelmoRefusal } from './refusal';

const polishDivision = 14;

export const providers = [
  'safecharge',
  'truelayer',
  'bluemedia',
  'dotpay',
  'mbank',
  'banktransfer',
  'blik',
  'ideal',
] as const;
export type Provider = (typeof providers)[number];

interface Row {
  list: 'connect' | 'stocks' | 'direct';
  providers: readonly Provider[];
  sendsTo?: string[];
  blockage?: string;
  bankAccount?: string;
  needsBic?: true;
}

const rows: Record<string, Row> = {
  'PL/1000': {
    list: 'connect',
    providers: ['safecharge', 'truelayer', 'banktransfer'],
    blockage: 'Withdrawals from this account are blocked until its documents have been checked.',
  },
  'PL/1001': {
    list: 'connect',
    providers,
    sendsTo: ['PL/1002', 'PL/1003'],
    bankAccount: 'PL39111122223333444455556666',
  },
  'PL/1002': { list: 'stocks', providers: ['safecharge', 'banktransfer', 'blik'], sendsTo: ['PL/1001'] },
  'PL/1003': { list: 'direct', providers: [], sendsTo: [], needsBic: true },
  'PL/1004': { list: 'connect', providers: ['safecharge', 'bluemedia'] },
  'PL/1005': { list: 'direct', providers: [] },
};

const platforms = { connect: 'Prask Connect', stocks: 'Prask Stocks', direct: 'Prask Direct' };

/** One account keeps the name that the trading app gives it. */
const brokersName = (name: string) => (name === 'PL/1000' ? 'Live GBP' : name);

/** The bank accounts to which money may go, as the customer has set them. */
const bankAccountsOf = perScene(
  () => new Map(Object.entries(rows).flatMap(([name, { bankAccount }]) => (bankAccount ? [[name, bankAccount]] : []))),
);

export const setBankAccount = (world: World, name: string, iban: string) => bankAccountsOf(world).set(name, iban);

/** What the account could give now. */
export function freeFunds(books: Books) {
  const { balance, margin } = summaryOf(books);
  return Math.max(0, Math.min(balance, margin?.marginAvailable ?? balance));
}

export function zelmoAccountsOf(world: World) {
  if (world.scene.division !== polishDivision) return [];
  return Object.entries(rows).flatMap(([name, row]) => {
    const books = brokerOf(world).allBooks.find(({ account }) => account.displayName === brokersName(name));
    return books ? [{ name, books, ...row, bankAccount: bankAccountsOf(world).get(name) }] : [];
  });
}

export type ZelmoAccount = ReturnType<typeof zelmoAccountsOf>[number];

/** The account of a request; `field` is where a refusal stands. */
export function accountNamed(world: World, name: unknown, field = 'account') {
  const account = zelmoAccountsOf(world).find((one) => one.name === name);
  if (!account) throw new ZelmoRefusal(field, 'There is no such account.');
  return account;
}

export function tellAccount({ name, books, list, sendsTo, blockage, bankAccount, needsBic, ...row }: ZelmoAccount) {
  const { account, balance } = books;
  return {
    account_id: account.fundingId,
    account_name: name,
    login: account.id,
    platform: platforms[list],
    currency: account.currency,
    balance: moneyText(balance, account.currency),
    status: account.disabled ? 'CLOSED' : 'OPENED',
    permissions: {
      ...Object.fromEntries(providers.map((provider) => [`${provider}_allowed`, row.providers.includes(provider)])),
      ...(sendsTo && { transfer_allowed_to: sendsTo }),
      ...(blockage && { withdrawal_blockage_reason: blockage }),
    },
    ...(bankAccount && { bank_account: bankAccount }),
    iban_checked: needsBic ?? false,
  };
}
