import { moneyText, roundMoney } from '../broker/money';
import type { Place, World } from '../world/world';
import { type BankAccount, bankAccountsOf, partyOf, tellAccount } from './bank/accounts';
import { linkOf } from './bank/link';
import { configOf } from './customer';
import { checkDeposit } from './deposits';
import { ledgerOf } from './ledger';
import { FundingRefusal } from './refusals';

/** How long a debit of an American bank account takes. */
const settling = 5 * 86_400_000;

/** Banks whose customers get nothing ahead. */
const withoutAdvance = new Set<string | undefined>(['ins_9', 'ins_128026']);

/** What may be credited ahead of deposits that are still under way. */
function creditAllowance(world: World) {
  const { ach } = configOf(world).paymentMethods ?? {};
  return ach?.isInstantAchEnabled ? Number(ach.instantAchCreditAllowance ?? 0) : 0;
}

const remainingCredit = (world: World) =>
  Math.max(0, roundMoney(creditAllowance(world) - ledgerOf(world).creditAhead(), 'USD'));

/** The account that is debited: it must be the customer's beyond doubt, or have a statement that says so. */
export function payingAccount(world: World, id: unknown, currency: unknown): BankAccount {
  const account = bankAccountsOf(world).find(id);
  const isUsable =
    account?.currency === currency && (account?.status !== 'unconfirmed' || account.account_statements.length > 0);
  if (!account || account.status === 'disabled' || !isUsable) throw new FundingRefusal(2450);
  return account;
}

interface AchRequest {
  source_account?: { id?: string };
  ach_advance?: boolean;
}

/** Half of the amount, cut to the cent, as far as the credit reaches. */
const advanceFor = (world: World, amount: number) =>
  Math.min(Math.floor(roundMoney(amount * 100, 'USD') / 2) / 100, remainingCredit(world));

export function achRoutes({ app, world }: Place) {
  const isAmerican = ({ bank }: BankAccount) => bank.identifier_type === 'aba';

  app.get('/v1/payflow-ach/bank-accounts', async () => ({
    accounts: bankAccountsOf(world).list().filter(isAmerican).map(tellAccount),
  }));

  app.get('/v1/payflow-ach/credit-allowance', async () => ({
    ach_advance_credit: moneyText(creditAllowance(world), 'USD'),
  }));

  app.get('/v1/payflow-ach/remaining-credit', async () => ({
    ach_advance_credit_remaining: moneyText(remainingCredit(world), 'USD'),
  }));

  app.post('/v1/payflow-ach/deposit', async (request) => {
    const deposit = checkDeposit(world, request, 'payflow_ach');
    const { source_account, ach_advance: wantsAdvance } = request.body as AchRequest;
    const account = payingAccount(world, source_account?.id, deposit.account.currency);
    if (wantsAdvance && linkOf(world).expired.has(account.account_id))
      throw new FundingRefusal(2451, { error_code: 'ITEM_LOGIN_REQUIRED', item_id: account.item_id ?? '' });

    const isQuick = wantsAdvance && account.status === 'e_verified' && !withoutAdvance.has(account.institution_id);
    const { reference, transaction_date_time } = deposit.open({
      from: partyOf(account),
      status: 'in flight',
      completesAfterMs: settling,
      creditAhead: isQuick ? advanceFor(world, deposit.amount) : 0,
    });
    return {
      id: reference,
      created_at: transaction_date_time,
      ach_advance_credit_remaining: moneyText(remainingCredit(world), 'USD'),
    };
  });
}
