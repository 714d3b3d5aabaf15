import { formatMoney, roundMoney } from '../broker/money';
import type { RouteContext, World } from '../world/world';
import { type BankAccount, buildBankAccountResponse, createBankAccountParty, getBankAccounts } from './bank/accounts';
import { getBankLinkState } from './bank/bankLink';
import { getFundingConfig } from './fundingCustomer';
import { checkDeposit } from './deposits';
import { getLedger } from './ledger';
import { FundingApiError } from './fundingApiError';

/** Settlement time for a direct debit from a US bank account. */
const achSettlementMs = 5 * 86_400_000;

/** Banks whose customers get no advance credit on deposits. */
const institutionsWithoutAdvance = new Set<string | undefined>(['ins_9', 'ins_128026']);

/** Returns the maximum advance credit for all unsettled deposits. */
function getAdvanceCreditLimit(world: World) {
  const { ach } = getFundingConfig(world).paymentMethods ?? {};
  return ach?.isInstantAchEnabled ? Number(ach.instantAchCreditAllowance ?? 0) : 0;
}

const getRemainingAdvanceCredit = (world: World) =>
  Math.max(0, roundMoney(getAdvanceCreditLimit(world) - getLedger(world).getAdvanceCredit(), 'USD'));

/**
 * Returns the bank account with the given ID. Throws an error if it can't be used for payments in this currency.
 * Unconfirmed accounts can be used only if they have a bank statement.
 */
export function getUsableBankAccount(world: World, id: unknown, currency: unknown): BankAccount {
  const account = getBankAccounts(world).find(id);
  const isUsable =
    account?.currency === currency && (account?.status !== 'unconfirmed' || account.account_statements.length > 0);
  if (!account || account.status === 'disabled' || !isUsable) throw new FundingApiError(2450);
  return account;
}

interface AchDepositRequest {
  source_account?: { id?: string };
  ach_advance?: boolean;
}

/** Returns half of the amount, rounded down to the cent, but no more than the remaining advance credit. */
const calculateAdvanceCredit = (world: World, amount: number) =>
  Math.min(Math.floor(roundMoney(amount * 100, 'USD') / 2) / 100, getRemainingAdvanceCredit(world));

export function registerAchRoutes({ app, world }: RouteContext) {
  const isAmerican = ({ bank }: BankAccount) => bank.identifier_type === 'aba';

  app.get('/v1/payflow-ach/bank-accounts', async () => ({
    accounts: getBankAccounts(world).list().filter(isAmerican).map(buildBankAccountResponse),
  }));

  app.get('/v1/payflow-ach/credit-allowance', async () => ({
    ach_advance_credit: formatMoney(getAdvanceCreditLimit(world), 'USD'),
  }));

  app.get('/v1/payflow-ach/remaining-credit', async () => ({
    ach_advance_credit_remaining: formatMoney(getRemainingAdvanceCredit(world), 'USD'),
  }));

  app.post('/v1/payflow-ach/deposit', async (request) => {
    const deposit = checkDeposit(world, request, 'payflow_ach');
    const { source_account, ach_advance: wantsAdvance } = request.body as AchDepositRequest;
    const account = getUsableBankAccount(world, source_account?.id, deposit.account.currency);
    if (wantsAdvance && getBankLinkState(world).expiredAccountIds.has(account.account_id))
      throw new FundingApiError(2451, { error_code: 'ITEM_LOGIN_REQUIRED', item_id: account.item_id ?? '' });

    const isQuick =
      wantsAdvance && account.status === 'e_verified' && !institutionsWithoutAdvance.has(account.institution_id);
    const { reference, transaction_date_time } = deposit.open({
      from: createBankAccountParty(account),
      status: 'in flight',
      completesAfterMs: achSettlementMs,
      advanceCredit: isQuick ? calculateAdvanceCredit(world, deposit.amount) : 0,
    });
    return {
      id: reference,
      created_at: transaction_date_time,
      ach_advance_credit_remaining: formatMoney(getRemainingAdvanceCredit(world), 'USD'),
    };
  });
}
