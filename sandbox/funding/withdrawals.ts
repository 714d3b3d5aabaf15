import type { FastifyRequest } from 'fastify';
import { Unknown } from '../broker/books';
import { moneyText, roundMoney } from '../broker/money';
import { perScene, type Place, type World } from '../world/world';
import { payingAccount } from './ach';
import { bankAccountsOf, partyOf } from './bank/accounts';
import { cardProfilesOf } from './cardProfiles';
import { checkPayment } from './checkPayment';
import { type AccountName, configOf, findAccount, fundOf, userOf } from './customer';
import { ledgerOf } from './ledger';
import { type CardMethod, withdrawalMethodsOf } from './methods';
import { layOver, overlayOf } from './overlay';
import { accountParty, type Party } from './parties';
import { FundingRefusal } from './refusals';
import { savedCardParty, savedCardsOf } from './savedCards';

/** How long the customer may think better of it. */
const cancellableFor = 86_400_000;

interface Fees {
  amount: number;
  /** For a bank in the currency's own country. */
  domestic_amount?: number;
}

/** By the code of the fee request; others cost nothing. A yen account pays a hundred times as much. */
const usualFees: Record<string, Fees> = {
  bank: { amount: 20, domestic_amount: 2.5 },
  check: { amount: 5 },
  spreedly: { amount: 2.5 },
  paypal: { amount: 1 },
};

/** Its customers pay none. */
const kau = 11;
const free: Fees = { amount: 0, domestic_amount: 0 };

function feesOf(world: World, code: string, currency: string): Fees {
  const usual = (world.scene.division !== kau && usualFees[code]) || free;
  const { amount, domestic_amount } = layOver(usual, (overlayOf(world).fees[code] ?? {}) as Fees);
  const inCurrency = (fee: number) => roundMoney(currency === 'JPY' ? fee * 100 : fee, currency);
  return { amount: inCurrency(amount), domestic_amount: domestic_amount && inCurrency(domestic_amount) };
}

const cardMethods = new Set<string>(['braintree', 'spreedly', 'card_refund', 'nuvei']);
const isCardMethod = (code: string): code is CardMethod => cardMethods.has(code);

/** The currency of what a fee request names: a card, a bank account, else one of the customer's accounts. */
function currencyOf(world: World, request: FastifyRequest, code: string, id: unknown) {
  if (isCardMethod(code)) return savedCardsOf(world).find(code, id)?.currency;
  if (code === 'bank') return bankAccountsOf(world).find(id)?.currency;
  return findAccount(world, fundOf(request), { id: String(id) })?.record.currency;
}

interface PayPalAccount {
  id: number;
  email: string;
  currency: string;
}

const payPalAccountsOf = perScene((world): PayPalAccount[] => {
  const { email } = userOf(world);
  if (world.scene.rules.newCustomer) return [];
  return [
    { id: 1, email, currency: 'USD' },
    { id: 2, email, currency: 'EUR' },
    { id: 3, email: '', currency: 'USD' },
  ];
});

interface WithdrawalRequest {
  source_account?: AccountName;
  destination_account?: { id?: string; email?: string; currency?: string };
  amount: unknown;
  currency: unknown;
}

interface Way {
  method: string;
  /** Of the fee request. */
  fee: string;
  /** Checks where the money goes; refuses what can't be paid. */
  destination: (to: NonNullable<WithdrawalRequest['destination_account']>, currency: string, amount: number) => Party;
  /** Whether the smaller fee of a bank transfer holds. */
  isDomestic?: (id: unknown, currency: string) => boolean;
  isAtOnce?: boolean;
}

export function withdrawalRoutes({ app, world }: Place) {
  const bankWay = (method: string, fee: string, checks: (id: unknown) => void = () => undefined): Way => ({
    method,
    fee,
    destination: ({ id }, currency) => {
      checks(id);
      return partyOf(payingAccount(world, id, currency));
    },
    isDomestic: (id, currency) => {
      const domestic = (configOf(world).paymentMethods?.wire as { domesticData?: Record<string, unknown> } | undefined)
        ?.domesticData;
      const countries = domestic?.isEnabled ? domestic[currency] : undefined;
      const country = bankAccountsOf(world).find(id)?.bank.address?.country_code;
      return Array.isArray(countries) && countries.includes(country);
    },
  });

  const fast = bankWay('dbs_fast', 'dbs_fast', (id) => {
    const account = bankAccountsOf(world).find(id);
    const { participatingBanks = [] } = configOf(world).paymentMethods?.dbsFast ?? {};
    const takesPart = participatingBanks.includes(account?.bank.identifier.toUpperCase() ?? '');
    if (!takesPart || account?.status === 'unconfirmed') throw new FundingRefusal(2450);
  });

  const cardWay = (method: CardMethod): Way => ({
    method,
    fee: method,
    destination: ({ id }, currency, amount) => {
      const cards = savedCardsOf(world);
      const card = cards.find(method, id);
      if (card?.currency !== currency) throw new FundingRefusal(2023);
      if (amount > cards.leftFor(method, card)) throw new FundingRefusal(2020);
      const { isCardProfilesEnabled } = (configOf(world).paymentMethods?.creditCard ?? {}) as {
        isCardProfilesEnabled?: boolean;
      };
      const isShownToBeHis = cardProfilesOf(world).list.some(
        ({ status, first_six_digits, last_four_digits }) =>
          status === 'confirmed' && card.first_six === first_six_digits && card.card_number.endsWith(last_four_digits),
      );
      if (isCardProfilesEnabled && !isShownToBeHis) throw new FundingRefusal(1301);
      return savedCardParty(method, card);
    },
  });

  const payPal: Way = {
    method: 'paypal',
    fee: 'paypal',
    destination: ({ id, email, currency: named }, currency) => {
      const accounts = payPalAccountsOf(world);
      const known = accounts.find((account) => String(account.id) === id);
      const account = id === undefined ? { email: email?.trim() ?? '', currency: named } : known;
      if (!account?.email.includes('@') || account.currency !== currency) throw new FundingRefusal(2023);
      const onFile = accounts.find((one) => one.email === account.email && one.currency === currency);
      if (!onFile) accounts.push({ id: accounts.length + 1, email: account.email, currency });
      return { discriminator: 'paypal', name: `PayPal ${account.email}` };
    },
  };

  const named = (method: string, name: string, isAtOnce = false): Way => ({
    method,
    fee: method,
    destination: () => ({ discriminator: method, name }),
    isAtOnce,
  });

  const ways: Record<string, Way> = {
    'v2/bank/withdrawals': bankWay('wire', 'bank'),
    'v1/fast/withdrawal': fast,
    'v1/check/withdrawal': named('check', 'Cheque'),
    'v1/game/withdrawal': named('debit_adjustment', 'Virtual funds', true),
    'v1/paypal/withdrawal': payPal,
    'v2/braintree/withdrawals': cardWay('braintree'),
    'v1/spreedly/withdrawal': cardWay('spreedly'),
    'v1/card_refund/withdrawal': cardWay('card_refund'),
    'v1/nuvei/withdrawal': cardWay('nuvei'),
  };

  for (const [path, way] of Object.entries(ways))
    app.post(`/${path}`, async (request) => {
      const fund = fundOf(request);
      const {
        source_account,
        destination_account = {},
        amount: wanted,
        currency: named,
      } = request.body as WithdrawalRequest;
      const { account, amount } = checkPayment(world, {
        direction: 'out',
        amount: wanted,
        currency: named,
        fund,
        account: source_account,
        method: way.method,
        methods: withdrawalMethodsOf(world, fund),
      });
      const { currency } = account;
      const fees = feesOf(world, way.fee, currency);
      const fee = way.isDomestic?.(destination_account.id, currency) ? (fees.domestic_amount ?? 0) : fees.amount;
      if (amount < fee) throw new FundingRefusal(2019);
      const { reference } = ledgerOf(world).open({
        type: 'withdrawal',
        method: way.method,
        from: accountParty(account),
        to: way.destination(destination_account, currency, amount),
        amount,
        currency,
        fee,
        ...(!way.isAtOnce && { status: 'pending', cancellable: true, completesAfterMs: cancellableFor }),
      });
      return { id: reference };
    });

  app.get('/v1/withdrawal-methods', async (request) => withdrawalMethodsOf(world, fundOf(request)));

  app.post('/v1/fees', async (request) => {
    const { account_id, transfer_method: code = '' } = (request.body ?? {}) as Record<string, string>;
    const currency = currencyOf(world, request, code, account_id);
    if (!currency) throw new FundingRefusal(2023);
    const { amount, domestic_amount } = feesOf(world, code, currency);
    return {
      amount: moneyText(amount, currency),
      ...(domestic_amount !== undefined && { domestic_amount: moneyText(domestic_amount, currency) }),
    };
  });

  app.get('/v1/paypal/accounts', async () => ({ accounts: payPalAccountsOf(world) }));

  const cardLists: Record<CardMethod, string> = {
    braintree: 'v1/braintree/cards',
    spreedly: 'v1/spreedly/cards',
    card_refund: 'v1/card_refund/cards',
    nuvei: 'v1/nuvei/withdrawal-accounts/cards',
  };
  for (const [method, path] of Object.entries(cardLists) as [CardMethod, string][])
    app.get(`/${path}`, async () => {
      const cards = savedCardsOf(world);
      return { accounts: cards.list(method).map((card) => cards.tell(method, card)) };
    });

  app.get<{ Params: { id: string } }>('/v1/braintree/details/:id', async ({ params }) => {
    const card = savedCardsOf(world).find('braintree', params.id);
    if (!card) throw new Unknown(`There is no card ${params.id}`);
    return { allowance: moneyText(savedCardsOf(world).leftFor('braintree', card), card.currency) };
  });
}
