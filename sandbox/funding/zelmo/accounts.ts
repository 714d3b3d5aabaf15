/*
 * Provides the sample accounts of the Polish division by joining fixed rows with the broker's live
 * books. getZelmoAccounts builds the joined list anew on each call, getZelmoAccount picks one by
 * name or throws a field error, and buildZelmoAccountResponse turns one into the client's format.
 * Bank accounts for withdrawals are scene state, seeded from the rows and changed through
 * setBankAccount, so a newly saved one shows up in the next lookup.
 */
import { getBroker } from '../../broker/broker';
import type { AccountBooks } from '../../broker/accountBooks';
import { formatMoney } from '../../broker/money';
import { getAccountSummary } from '../../broker/summary';
import { defineSceneState, type World } from '../../world/world';
import { ZelmoApiError } from './zelmoApiError';

const polishDivisionId = 14;

export const paymentProviders = [
  'safecharge',
  'truelayer',
  'bluemedia',
  'dotpay',
  'mbank',
  'banktransfer',
  'blik',
  'ideal',
] as const;
export type PaymentProvider = (typeof paymentProviders)[number];

interface Row {
  platform: 'connect' | 'stocks' | 'direct';
  providers: readonly PaymentProvider[];
  /**
   * Without a list, the response leaves out `transfer_allowed_to`; an empty list is sent as it is.
   * Either way, no transfer is possible.
   */
  transferTargets?: string[];
  withdrawalBlockReason?: string;
  bankAccount?: string;
  /**
   * Makes the BIC mandatory when a bank account is saved, and is sent to the client as
   * `iban_checked`.
   */
  needsBic?: true;
}

const sampleAccounts: Record<string, Row> = {
  'PL/1000': {
    platform: 'connect',
    providers: ['safecharge', 'truelayer', 'banktransfer'],
    withdrawalBlockReason: 'Withdrawals from this account are blocked until its documents have been checked.',
  },
  'PL/1001': {
    platform: 'connect',
    providers: paymentProviders,
    transferTargets: ['PL/1002', 'PL/1003'],
    bankAccount: 'PL39111122223333444455556666',
  },
  'PL/1002': { platform: 'stocks', providers: ['safecharge', 'banktransfer', 'blik'], transferTargets: ['PL/1001'] },
  'PL/1003': { platform: 'direct', providers: [], transferTargets: [], needsBic: true },
  'PL/1004': { platform: 'connect', providers: ['safecharge', 'bluemedia'] },
  'PL/1005': { platform: 'direct', providers: [] },
};

const platforms = { connect: 'Prask Connect', stocks: 'Prask Stocks', direct: 'Prask Direct' };

/** Returns the account's name in the trading app. Only one account has a different name there. */
const getBrokerAccountName = (name: string) => (name === 'PL/1000' ? 'Live GBP' : name);

/** Bank accounts for withdrawals by trading account name. */
const getWithdrawalBankAccounts = defineSceneState(
  () =>
    new Map(
      Object.entries(sampleAccounts).flatMap(([name, { bankAccount }]) => (bankAccount ? [[name, bankAccount]] : [])),
    ),
);

export const setBankAccount = (world: World, name: string, iban: string) =>
  getWithdrawalBankAccounts(world).set(name, iban);

/**
 * Limits withdrawals to the smaller of balance and available margin, and never goes below 0. A
 * balance of 500 with 300 of margin available gives 300; a balance of -20 gives 0.
 */
export function getWithdrawableAmount(books: AccountBooks) {
  const { balance, margin } = getAccountSummary(books);
  return Math.max(0, Math.min(balance, margin?.marginAvailable ?? balance));
}

export function getZelmoAccounts(world: World) {
  if (world.scene.division !== polishDivisionId) return [];
  return Object.entries(sampleAccounts).flatMap(([name, row]) => {
    // A row whose account is not among the broker's books is left out of the list.
    const books = getBroker(world).allBooks.find(({ account }) => account.displayName === getBrokerAccountName(name));
    // The saved bank account must come after the spread row, or the initial value would hide a
    // later change.
    return books ? [{ name, books, ...row, bankAccount: getWithdrawalBankAccounts(world).get(name) }] : [];
  });
}

export type ZelmoAccount = ReturnType<typeof getZelmoAccounts>[number];

/** Returns the account with the given name. If there is none, the error refers to `field`. */
export function getZelmoAccount(world: World, name: unknown, field = 'account') {
  // The comparison is strict, so a missing or non-text name ends in the same error as an unknown
  // one.
  const account = getZelmoAccounts(world).find((other) => other.name === name);
  if (!account) throw new ZelmoApiError(field, 'There is no such account.');
  return account;
}

/**
 * After destructuring, `row` still holds the providers, which become one flag each: PL/1002 gets
 * `blik_allowed` true and `ideal_allowed` false.
 */
export function buildZelmoAccountResponse({
  name,
  books,
  platform,
  transferTargets,
  withdrawalBlockReason,
  bankAccount,
  needsBic,
  ...row
}: ZelmoAccount) {
  const { account, balance } = books;
  return {
    account_id: account.fundingId,
    account_name: name,
    login: account.id,
    platform: platforms[platform],
    currency: account.currency,
    balance: formatMoney(balance, account.currency),
    status: account.disabled ? 'CLOSED' : 'OPENED',
    permissions: {
      ...Object.fromEntries(
        paymentProviders.map((provider) => [`${provider}_allowed`, row.providers.includes(provider)]),
      ),
      ...(transferTargets && { transfer_allowed_to: transferTargets }),
      ...(withdrawalBlockReason && { withdrawal_blockage_reason: withdrawalBlockReason }),
    },
    ...(bankAccount && { bank_account: bankAccount }),
    iban_checked: needsBic ?? false,
  };
}
