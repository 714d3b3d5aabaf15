/*
 * Serves the Polish division's accounts, deposits, transfers, bank account changes and
 * withdrawals. A deposit starts an `initial` transfer and hands the client the address of a
 * payment page, which later ends it. Transfers, bank account changes and withdrawals take two
 * steps: PUT validates the request and stores a closure with an SMS code, and POST on the same
 * path runs that closure when the code is right. Conditions that depend on the balance are checked
 * again in the closure, because money may have moved in between. Errors of type ZelmoApiError
 * become 422 responses that name the field.
 */
import Big from 'big.js';
import { getCurrencyDecimals } from '../../broker/money';
import type { RouteContext } from '../../world/world';
import { isValidIban } from '../bank/bankAccountCreation';
import { getFundingUser } from '../fundingCustomer';
import { getLedger } from '../ledger';
import { createAccountParty, createBankParty } from '../transferParties';
import {
  buildZelmoAccountResponse,
  getWithdrawableAmount,
  getZelmoAccount,
  getZelmoAccounts,
  type PaymentProvider,
  setBankAccount,
} from './accounts';
import { getSmsConfirmations } from './smsConfirmations';
import { createProviderPayment } from './paymentProviderPage';
import { ZelmoApiError } from './zelmoApiError';

const cancellationPeriodMs = 86_400_000;

/** Deposit limits by provider. The other providers have a minimum of 50 and no maximum. */
const depositLimits: Partial<Record<PaymentProvider, { minimum_amount: number; maximum_amount: number }>> = {
  blik: { minimum_amount: 50, maximum_amount: 2000 },
  safecharge: { minimum_amount: 100, maximum_amount: 5000 },
};
/**
 * A maximum of null means no upper limit, and is sent to the client in that form.
 */
const getDepositLimits = (provider: PaymentProvider) =>
  depositLimits[provider] ?? { minimum_amount: 50, maximum_amount: null };

/**
 * The fee ends at 500: a withdrawal of 499.99 costs 5, and one of 500 is free.
 */
const calculateWithdrawalFee = (amount: number) => (amount < 500 ? 5 : 0);

/**
 * Accepts plain decimal text and returns it as a number. With two decimals, `12.5` and `0.01`
 * pass, while `12.345`, `-1`, `1e3`, `0.00` and a JSON number are refused.
 */
function parseAmount(text: unknown, currency: string) {
  const decimals = getCurrencyDecimals(currency);
  if (typeof text !== 'string' || !new RegExp(`^\\d{1,12}(\\.\\d{1,${decimals}})?$`).test(text) || Number(text) === 0)
    throw new ZelmoApiError('amount', 'Please enter an amount above 0.');
  return new Big(text).toNumber();
}

type Fields = Record<string, unknown>;

/** Registers the Polish division's own funding API, which supports only live accounts. */
export function registerZelmoRoutes({ app, world }: RouteContext) {
  app.setErrorHandler((error, _request, reply) => {
    // Other errors are thrown on, so they are not disguised as invalid input.
    if (!(error instanceof ZelmoApiError)) throw error;
    return reply.code(422).send(error.responseBody);
  });
  // Looks up the scene's confirmations at the time of use, instead of holding on to those that
  // existed at registration.
  const confirmations = () => getSmsConfirmations(world);

  app.get('/user', async () => getFundingUser(world));

  app.get('/accounts', async () => {
    const buildList = (list: string) =>
      getZelmoAccounts(world)
        .filter((other) => other.platform === list)
        .map(buildZelmoAccountResponse);
    return { connect: buildList('connect'), stocks: buildList('stocks'), direct: buildList('direct') };
  });

  // Returns the matching entry from the account's own list, which also narrows the unknown input
  // to a PaymentProvider.
  const getProvider = (account: { providers: readonly PaymentProvider[] }, provider: unknown) => {
    const match = account.providers.find((other) => other === provider);
    if (!match) throw new ZelmoApiError('provider', 'This payment method is not available for the account.');
    return match;
  };

  app.get<{ Querystring: Fields }>('/accounts/payment-limits', async ({ query }) =>
    getDepositLimits(getProvider(getZelmoAccount(world, query.account), query.provider)),
  );

  app.post<{ Body: Fields }>('/accounts/deposit', async (request) => {
    const { body, headers, host } = request;
    const account = getZelmoAccount(world, body.account);
    const provider = getProvider(account, body.provider);
    const { minimum_amount: minimum, maximum_amount: maximum } = getDepositLimits(provider);
    const amount = parseAmount(body.amount, account.books.account.currency);
    if (amount < minimum || (maximum !== null && amount > maximum))
      throw new ZelmoApiError('amount', 'The amount is outside the limits of this payment method.');
    if (body.disclaimer !== true) throw new ZelmoApiError('error', 'Please accept the terms and conditions.');
    const { currency } = account.books.account;
    // The payment page accepts an answer only while the status is `initial`, so the transfer must
    // start with it.
    const { reference } = getLedger(world).startTransfer({
      type: 'deposit',
      method: provider,
      from: { discriminator: provider, name: provider },
      to: createAccountParty(account.books.account),
      amount,
      currency,
      status: 'initial',
    });
    const source = headers.source === 'mobile' ? 'mobile' : 'web';
    // This must follow startTransfer, because the page finds the transfer by its reference.
    const id = createProviderPayment(world, { reference, provider, account: account.name, amount, currency, source });
    return { url: `http://${host}/api/zelmo-payment/${encodeURIComponent(id)}`, payment_id: reference };
  });

  app.get<{ Querystring: Fields }>('/accounts/bank-transfer', async ({ query }) => {
    const { name } = getZelmoAccount(world, query.account);
    return { deposit_bank_account: 'PL73999900000000000000007777', title: `${name} ${world.user.name}` };
  });

  app.put<{ Body: Fields }>('/accounts/transfer', async ({ body }) => {
    const [from, to] = [
      getZelmoAccount(world, body.account_from, 'error'),
      getZelmoAccount(world, body.account_to, 'error'),
    ];
    // An account without a target list allows no transfers. Permission goes one way, so each
    // direction needs its own entry.
    if (!from.transferTargets?.includes(to.name))
      throw new ZelmoApiError('error', 'Transfers between these accounts are not possible.');
    const { currency } = from.books.account;
    const amount = parseAmount(body.amount, currency);
    // Runs when the transfer is requested and again when it is confirmed. The confirmation form
    // has no amount field, so the second failure is reported under `error`.
    const check = (field: string) => {
      if (amount > getWithdrawableAmount(from.books))
        throw new ZelmoApiError(field, 'The account does not have enough available funds.');
    };
    check('amount');
    return confirmations().requestConfirmation('transfer', `Transfer of ${amount} ${currency} to ${to.name}`, () => {
      check('error');
      getLedger(world).startTransfer({
        type: 'subaccount_transfer',
        method: 'subaccount_transfer',
        from: createAccountParty(from.books.account),
        to: createAccountParty(to.books.account),
        amount,
        currency,
      });
      return { status: 'done' };
    });
  });

  app.put<{ Body: Fields }>('/accounts/bank-account', async ({ body }) => {
    const account = getZelmoAccount(world, body.account);
    // Treats null, missing and non-text values as empty text, so the checks below can work on
    // strings.
    const getText = (field: string) => (typeof body[field] === 'string' ? body[field] : '');
    // The number is normalised before validation and saved in this form, without spaces and in
    // upper case.
    const iban = getText('bank_account').replace(/\s/g, '').toUpperCase();
    const bic = getText('bic_swift_code').replace(/\s/g, '');
    if (!isValidIban(iban)) throw new ZelmoApiError('bank_account', 'The bank account number is invalid.');
    // A BIC that is given must have a valid length for any account; a missing one is an error just
    // where `needsBic` is set. `DEUT DE FF` counts as 8 characters, because the spaces are removed
    // first.
    if (bic ? ![8, 11].includes(bic.length) : account.needsBic)
      throw new ZelmoApiError('bic_swift_code', 'The BIC must have 8 or 11 characters.');
    if (getText('bank_account_owner_name').trim().toLowerCase() !== world.user.name.toLowerCase())
      throw new ZelmoApiError('bank_account_owner_name', 'The bank account must be in your own name.');
    return confirmations().requestConfirmation(
      'bank-account',
      `Bank account …${iban.slice(-4)} for ${account.name}`,
      () => {
        // Nothing is saved before the code is confirmed, so an abandoned request keeps the
        // previous bank account.
        setBankAccount(world, account.name, iban);
        return { status: 'done' };
      },
    );
  });

  // Shared by the fee query, the request and the confirmation. `field` applies to the fee and
  // balance errors; an unknown account or malformed amount keeps its own field.
  function validateWithdrawal(name: unknown, text: unknown, field = 'amount') {
    const account = getZelmoAccount(world, name);
    const amount = parseAmount(text, account.books.account.currency);
    const fee = calculateWithdrawalFee(amount);
    // The fee is part of the amount, so something must remain after it: 5 is refused and 5.01 is
    // accepted. For the same reason, the balance check below does not add the fee.
    if (amount <= fee) throw new ZelmoApiError(field, 'The amount must be above the fee.');
    if (amount > getWithdrawableAmount(account.books))
      throw new ZelmoApiError(field, 'The account does not have enough available funds.');
    return { account, amount, fee };
  }

  // The quote applies the full validation, so asking for more than the available funds gives an
  // error instead of a fee.
  app.get<{ Querystring: Fields }>('/accounts/withdrawal-fee', async ({ query }) => ({
    fee: validateWithdrawal(query.account, query.amount).fee,
  }));

  app.put<{ Body: Fields }>('/accounts/withdraw', async ({ body }) => {
    const { account, amount, fee } = validateWithdrawal(body.account, body.amount);
    const { bankAccount, withdrawalBlockReason, books, name } = account;
    // A block takes precedence over a missing bank account, and its reason is shown to the
    // customer as the message.
    if (withdrawalBlockReason || !bankAccount)
      throw new ZelmoApiError('account', withdrawalBlockReason ?? 'The account has no bank account yet.');
    const { reason, other_reason: other } = body;
    // Reasons are whole numbers from 0 to 5, and 5 also needs a text of its own.
    const hasReason = typeof reason === 'number' && Number.isInteger(reason) && reason >= 0 && reason <= 5;
    if (!hasReason || (reason === 5 && !(typeof other === 'string' && other.trim())))
      throw new ZelmoApiError('error', 'Please enter a reason.');
    const { currency } = books.account;
    return confirmations().requestConfirmation('withdraw', `Withdrawal of ${amount} ${currency} from ${name}`, () => {
      // The balance may have dropped since the request, for example through a confirmed transfer,
      // so the withdrawal is validated again before it starts.
      validateWithdrawal(body.account, body.amount, 'error');
      // The bank account is the one read at the time of the request. Saving another one before the
      // confirmation does not redirect this withdrawal.
      const { reference } = getLedger(world).startTransfer({
        type: 'withdrawal',
        method: 'banktransfer',
        from: createAccountParty(books.account),
        to: createBankParty({ id: '', name: 'Bank account', number: bankAccount, currency }),
        amount,
        currency,
        fee,
        status: 'pending',
        cancellable: true,
        completesAfterMs: cancellationPeriodMs,
      });
      return { reference };
    });
  });

  // These names serve as both path and operation key, so they must match the kinds passed to
  // requestConfirmation above.
  for (const kind of ['transfer', 'bank-account', 'withdraw'])
    app.post<{ Body: Fields | undefined }>(`/accounts/${kind}`, async ({ body }) =>
      confirmations().confirm(kind, body?.commit_sms),
    );
}
