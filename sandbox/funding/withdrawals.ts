/*
 * Pays money out of trading accounts in the simulated funding service, quotes withdrawal fees and
 * lists the cards and PayPal accounts that can receive money. The withdrawal routes share one
 * handler, and a WithdrawalMethod per path supplies what differs: the fee code, the recipient
 * check and whether the payout is immediate. The handler first lets checkPayment settle the
 * account and amount, then works out the fee, then builds the recipient, and starts the ledger
 * transfer last. An error in an earlier step therefore leaves no transfer behind. PayPal
 * recipients are scene state, which a withdrawal to a new address extends.
 */
import type { FastifyRequest } from 'fastify';
import { NotFoundError } from '../broker/accountBooks';
import { formatMoney, roundMoney } from '../broker/money';
import { defineSceneState, type RouteContext, type World } from '../world/world';
import { getUsableBankAccount } from './ach';
import { createBankAccountParty, getBankAccounts } from './bank/accounts';
import { getCardProfiles } from './cardProfiles';
import { checkPayment } from './checkPayment';
import {
  type AccountReference,
  findTradingAccount,
  getFundingConfig,
  getFundingUser,
  getRequestedFund,
} from './fundingCustomer';
import { getLedger } from './ledger';
import { type CardMethod, getWithdrawalMethods } from './methods';
import { getFundingOverrides, mergeDeep } from './fundingOverrides';
import { createAccountParty, type TransferParty } from './transferParties';
import { FundingApiError } from './fundingApiError';
import { createSavedCardParty, getSavedCards } from './savedCards';

/** Time limit for cancelling a withdrawal. */
const cancellationPeriodMs = 86_400_000;

interface WithdrawalFees {
  amount: number;
  /**
   * When absent, the fee response omits the field and a domestic withdrawal is charged 0.
   */
  domestic_amount?: number;
}

/**
 * Fees by `transfer_method` in the fee request. Other methods are free. For accounts in yen, the amounts are multiplied
 * by 100.
 */
const defaultWithdrawalFees: Record<string, WithdrawalFees> = {
  bank: { amount: 20, domestic_amount: 2.5 },
  check: { amount: 5 },
  spreedly: { amount: 2.5 },
  paypal: { amount: 1 },
};

/** Division without withdrawal fees. */
const kauDivisionId = 11;
const noFees: WithdrawalFees = { amount: 0, domestic_amount: 0 };

/**
 * Combines the default fees with the scene's overrides and converts them to the account's
 * currency. The merge comes before the yen conversion, so overridden amounts are multiplied too:
 * `bank` in JPY turns 20 into 2000 and 2.5 into 250.
 */
function getWithdrawalFees(world: World, code: string, currency: string): WithdrawalFees {
  // A code without an entry, such as `dbs_fast`, falls back to `noFees`, as does the whole
  // division 11.
  const defaults = (world.scene.division !== kauDivisionId && defaultWithdrawalFees[code]) || noFees;
  const { amount, domestic_amount } = mergeDeep(
    defaults,
    (getFundingOverrides(world).fees[code] ?? {}) as WithdrawalFees,
  );
  const convertFee = (fee: number) => roundMoney(currency === 'JPY' ? fee * 100 : fee, currency);
  // The `&&` passes an undefined domestic fee through unconverted; multiplying or rounding it
  // would not give a usable amount.
  return { amount: convertFee(amount), domestic_amount: domestic_amount && convertFee(domestic_amount) };
}

/**
 * The compiler does not check this set against CardMethod. A card method left out here would have
 * its card ID looked up as a trading account in getFeeCurrency.
 */
const cardMethods = new Set<string>(['braintree', 'spreedly', 'card_refund', 'nuvei']);
const isCardMethod = (code: string): code is CardMethod => cardMethods.has(code);

/** Returns the currency of the card, bank account or trading account in the fee request. */
function getFeeCurrency(world: World, request: FastifyRequest, code: string, id: unknown) {
  if (isCardMethod(code)) return getSavedCards(world).find(code, id)?.currency;
  if (code === 'bank') return getBankAccounts(world).find(id)?.currency;
  // Methods that are neither card nor bank are priced in the currency of the trading account with
  // this ID, within the requested fund.
  return findTradingAccount(world, getRequestedFund(request), { id: String(id) })?.record.currency;
}

interface PayPalAccount {
  id: number;
  email: string;
  currency: string;
}

/**
 * payPalMethod appends to this array, so callers must work on the stored list and not on a copy.
 */
const getPayPalAccounts = defineSceneState((world): PayPalAccount[] => {
  const { email } = getFundingUser(world);
  if (world.scene.rules.isNewCustomer) return [];
  return [
    { id: 1, email, currency: 'USD' },
    { id: 2, email, currency: 'EUR' },
    { id: 3, email: '', currency: 'USD' },
  ];
});

interface WithdrawalRequest {
  source_account?: AccountReference;
  destination_account?: { id?: string; email?: string; currency?: string };
  amount: unknown;
  currency: unknown;
}

/**
 * What the shared withdrawal handler needs to know about one payment method.
 */
interface WithdrawalMethod {
  method: string;
  /** `transfer_method` that determines the fee. */
  fee: string;
  /** Returns the recipient. Throws an error if the withdrawal can't be paid to it. */
  destination: (
    to: NonNullable<WithdrawalRequest['destination_account']>,
    currency: string,
    amount: number,
  ) => TransferParty;
  /**
   * Methods without this function are charged the standard amount.
   */
  isDomestic?: (id: unknown, currency: string) => boolean;
  /**
   * When true, the transfer starts without the pending status and the cancellation period.
   */
  isImmediate?: boolean;
}

export function registerWithdrawalRoutes({ app, world }: RouteContext) {
  // Builds a method that pays to a saved bank account. `checkAccount` adds method-specific
  // conditions and runs before the general usability check, so its error is the one reported when
  // both would fail.
  const createBankMethod = (
    method: string,
    fee: string,
    checkAccount: (id: unknown) => void = () => undefined,
  ): WithdrawalMethod => ({
    method,
    fee,
    destination: ({ id }, currency) => {
      checkAccount(id);
      return createBankAccountParty(getUsableBankAccount(world, id, currency));
    },
    // Domestic means that the bank's country is in the configured list for the account's currency.
    // With `domesticData` enabled and USD listing US, a US bank account gets the default fee of
    // 2.5 instead of 20. A disabled or missing list gives false.
    isDomestic: (id, currency) => {
      const domestic = (
        getFundingConfig(world).paymentMethods?.wire as { domesticData?: Record<string, unknown> } | undefined
      )?.domesticData;
      const countries = domestic?.isEnabled ? domestic[currency] : undefined;
      const country = getBankAccounts(world).find(id)?.bank.address?.country_code;
      return Array.isArray(countries) && countries.includes(country);
    },
  });

  const fastMethod = createBankMethod('dbs_fast', 'dbs_fast', (id) => {
    const account = getBankAccounts(world).find(id);
    const { participatingBanks = [] } = getFundingConfig(world).paymentMethods?.dbsFast ?? {};
    // The identifier is upper-cased before the comparison, so the configured bank codes must be in
    // upper case to match.
    const isParticipating = participatingBanks.includes(account?.bank.identifier.toUpperCase() ?? '');
    if (!isParticipating || account?.status === 'unconfirmed') throw new FundingApiError(2450);
  });

  const createCardMethod = (method: CardMethod): WithdrawalMethod => ({
    method,
    fee: method,
    // Checks run in a fixed order that decides which error the client sees: currency, then
    // remaining allowance, then card profile.
    destination: ({ id }, currency, amount) => {
      const cards = getSavedCards(world);
      const card = cards.find(method, id);
      // This also rejects an unknown card ID, because the missing card has no currency. The lines
      // below rely on the card being present.
      if (card?.currency !== currency) throw new FundingApiError(2023);
      if (amount > cards.getRemainingAllowance(method, card)) throw new FundingApiError(2020);
      const { isCardProfilesEnabled } = (getFundingConfig(world).paymentMethods?.creditCard ?? {}) as {
        isCardProfilesEnabled?: boolean;
      };
      // A profile carries no full card number, so it is matched by its first six and last four
      // digits, and counts when it is confirmed.
      const isConfirmed = getCardProfiles(world).list.some(
        ({ status, first_six_digits, last_four_digits }) =>
          status === 'confirmed' && card.first_six === first_six_digits && card.card_number.endsWith(last_four_digits),
      );
      if (isCardProfilesEnabled && !isConfirmed) throw new FundingApiError(1301);
      return createSavedCardParty(method, card);
    },
  });

  const payPalMethod: WithdrawalMethod = {
    method: 'paypal',
    fee: 'paypal',
    // Without an ID, the request names a new recipient by email and currency. With an ID, the
    // recipient must be a listed account, and the email in the request is ignored.
    destination: ({ id, email, currency: named }, currency) => {
      const accounts = getPayPalAccounts(world);
      const known = accounts.find((account) => String(account.id) === id);
      const account = id === undefined ? { email: email?.trim() ?? '', currency: named } : known;
      if (!account?.email.includes('@') || account.currency !== currency) throw new FundingApiError(2023);
      // The same address may appear once per currency. IDs stay unique because accounts are only
      // appended: after the three initial ones, the next gets ID 4.
      const existingAccount = accounts.find((other) => other.email === account.email && other.currency === currency);
      if (!existingAccount) accounts.push({ id: accounts.length + 1, email: account.email, currency });
      return { discriminator: 'paypal', name: `PayPal ${account.email}` };
    },
  };

  const createSimpleMethod = (method: string, name: string, isImmediate = false): WithdrawalMethod => ({
    method,
    fee: method,
    destination: () => ({ discriminator: method, name }),
    isImmediate,
  });

  const methodsByPath: Record<string, WithdrawalMethod> = {
    'v2/bank/withdrawals': createBankMethod('wire', 'bank'),
    'v1/fast/withdrawal': fastMethod,
    'v1/check/withdrawal': createSimpleMethod('check', 'Cheque'),
    'v1/game/withdrawal': createSimpleMethod('debit_adjustment', 'Virtual funds', true),
    'v1/paypal/withdrawal': payPalMethod,
    'v2/braintree/withdrawals': createCardMethod('braintree'),
    'v1/spreedly/withdrawal': createCardMethod('spreedly'),
    'v1/card_refund/withdrawal': createCardMethod('card_refund'),
    'v1/nuvei/withdrawal': createCardMethod('nuvei'),
  };

  // Each path gets the same handler, bound to its own method.
  for (const [path, withdrawalMethod] of Object.entries(methodsByPath))
    app.post(`/${path}`, async (request) => {
      const fund = getRequestedFund(request);
      const {
        source_account,
        destination_account = {},
        amount: requestedAmount,
        currency: named,
      } = request.body as WithdrawalRequest;
      // From here on, the account and amount returned by the check are used, not the raw values in
      // the request.
      const { account, amount } = checkPayment(world, {
        direction: 'out',
        amount: requestedAmount,
        currency: named,
        fund,
        account: source_account,
        method: withdrawalMethod.method,
        methods: getWithdrawalMethods(world, fund),
      });
      const { currency } = account;
      const fees = getWithdrawalFees(world, withdrawalMethod.fee, currency);
      const fee = withdrawalMethod.isDomestic?.(destination_account.id, currency)
        ? (fees.domestic_amount ?? 0)
        : fees.amount;
      // An amount equal to the fee is accepted. With a fee of 20, a withdrawal of 20 passes and
      // 19.99 fails.
      if (amount < fee) throw new FundingApiError(2019);
      // The recipient is built while the argument is evaluated, so an error from `destination`
      // prevents startTransfer from being called. A new PayPal address has already been added to
      // the list by then.
      const { reference } = getLedger(world).startTransfer({
        type: 'withdrawal',
        method: withdrawalMethod.method,
        from: createAccountParty(account),
        to: withdrawalMethod.destination(destination_account, currency, amount),
        amount,
        currency,
        fee,
        ...(!withdrawalMethod.isImmediate && {
          status: 'pending',
          cancellable: true,
          completesAfterMs: cancellationPeriodMs,
        }),
      });
      return { id: reference };
    });

  app.get('/v1/withdrawal-methods', async (request) => getWithdrawalMethods(world, getRequestedFund(request)));

  app.post('/v1/fees', async (request) => {
    const { account_id, transfer_method: code = '' } = (request.body ?? {}) as Record<string, string>;
    const currency = getFeeCurrency(world, request, code, account_id);
    // No currency means that the card, bank account or trading account was not found, so there is
    // nothing to price the fee in.
    if (!currency) throw new FundingApiError(2023);
    const { amount, domestic_amount } = getWithdrawalFees(world, code, currency);
    // The domestic fee is compared with undefined, not tested for truth, so a domestic fee of 0 is
    // still reported.
    return {
      amount: formatMoney(amount, currency),
      ...(domestic_amount !== undefined && { domestic_amount: formatMoney(domestic_amount, currency) }),
    };
  });

  app.get('/v1/paypal/accounts', async () => ({ accounts: getPayPalAccounts(world) }));

  // The Record type forces an entry for each card method, so adding one to CardMethod requires a
  // path here.
  const cardLists: Record<CardMethod, string> = {
    braintree: 'v1/braintree/cards',
    spreedly: 'v1/spreedly/cards',
    card_refund: 'v1/card_refund/cards',
    nuvei: 'v1/nuvei/withdrawal-accounts/cards',
  };
  for (const [method, path] of Object.entries(cardLists) as [CardMethod, string][])
    app.get(`/${path}`, async () => {
      const cards = getSavedCards(world);
      return { accounts: cards.list(method).map((card) => cards.buildResponse(method, card)) };
    });

  app.get<{ Params: { id: string } }>('/v1/braintree/details/:id', async ({ params }) => {
    const card = getSavedCards(world).find('braintree', params.id);
    if (!card) throw new NotFoundError(`There is no card ${params.id}`);
    // This is the same allowance that a braintree withdrawal is checked against, so the client can
    // show the limit beforehand.
    return { allowance: formatMoney(getSavedCards(world).getRemainingAllowance('braintree', card), card.currency) };
  });
}
