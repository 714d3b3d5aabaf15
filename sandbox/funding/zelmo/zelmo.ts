import Big from 'big.js';
import { moneyDecimals } from '../../broker/money';
import type { Place } from '../../world/world';
import { isIban } from '../bank/creation';
import { userOf } from '../customer';
import { ledgerOf } from '../ledger';
import { accountParty, bankParty } from '../parties';
import { accountNamed, freeFunds, type Provider, setBankAccount, tellAccount, zelmoAccountsOf } from './accounts';
import { confirmationsOf } from './confirmations';
import { askForPayment } from './providersPage';
import { ZelmoRefusal } from './refusal';

const cancellableFor = 86_400_000;

/** What one deposit may be, by provider; others begin at 50 and have no end. */
const limits: Partial<Record<Provider, { minimum_amount: number; maximum_amount: number }>> = {
  blik: { minimum_amount: 50, maximum_amount: 2000 },
  safecharge: { minimum_amount: 100, maximum_amount: 5000 },
};
const limitsOf = (provider: Provider) => limits[provider] ?? { minimum_amount: 50, maximum_amount: null };

const feeFor = (amount: number) => (amount < 500 ? 5 : 0);

function amountFrom(text: unknown, currency: string) {
  const decimals = moneyDecimals(currency);
  if (typeof text !== 'string' || !new RegExp(`^\\d{1,12}(\\.\\d{1,${decimals}})?$`).test(text) || Number(text) === 0)
    throw new ZelmoRefusal('amount', 'Please enter an amount above 0.');
  return new Big(text).toNumber();
}

type Fields = Record<string, unknown>;

/** The Polish division keeps to its own calls. It knows live accounts only. */
export function zelmoRoutes({ app, world }: Place) {
  app.setErrorHandler((error, _request, reply) => {
    if (!(error instanceof ZelmoRefusal)) throw error;
    return reply.code(422).send(error.answer);
  });
  const confirmations = () => confirmationsOf(world);

  app.get('/user', async () => userOf(world));

  app.get('/accounts', async () => {
    const told = (list: string) =>
      zelmoAccountsOf(world)
        .filter((one) => one.list === list)
        .map(tellAccount);
    return { connect: told('connect'), stocks: told('stocks'), direct: told('direct') };
  });

  const providerOf = (account: { providers: readonly Provider[] }, provider: unknown) => {
    const offered = account.providers.find((one) => one === provider);
    if (!offered) throw new ZelmoRefusal('provider', 'This way to pay is not offered for the account.');
    return offered;
  };

  app.get<{ Querystring: Fields }>('/accounts/payment-limits', async ({ query }) =>
    limitsOf(providerOf(accountNamed(world, query.account), query.provider)),
  );

  app.post<{ Body: Fields }>('/accounts/deposit', async (request) => {
    const { body, headers, host } = request;
    const account = accountNamed(world, body.account);
    const provider = providerOf(account, body.provider);
    const { minimum_amount: least, maximum_amount: most } = limitsOf(provider);
    const amount = amountFrom(body.amount, account.books.account.currency);
    if (amount < least || (most !== null && amount > most))
      throw new ZelmoRefusal('amount', 'The amount is outside the limits of this way to pay.');
    if (body.disclaimer !== true) throw new ZelmoRefusal('error', 'Please agree to the conditions.');
    const { currency } = account.books.account;
    const { reference } = ledgerOf(world).open({
      type: 'deposit',
      method: provider,
      from: { discriminator: provider, name: provider },
      to: accountParty(account.books.account),
      amount,
      currency,
      status: 'initial',
    });
    const source = headers.source === 'mobile' ? 'mobile' : 'web';
    const id = askForPayment(world, { reference, provider, account: account.name, amount, currency, source });
    return { url: `http://${host}/api/zelmo-payment/${encodeURIComponent(id)}`, payment_id: reference };
  });

  app.get<{ Querystring: Fields }>('/accounts/bank-transfer', async ({ query }) => {
    const { name } = accountNamed(world, query.account);
    return { deposit_bank_account: 'PL73999900000000000000007777', title: `${name} ${world.user.name}` };
  });

  app.put<{ Body: Fields }>('/accounts/transfer', async ({ body }) => {
    const [from, to] = [accountNamed(world, body.account_from, 'error'), accountNamed(world, body.account_to, 'error')];
    if (!from.sendsTo?.includes(to.name)) throw new ZelmoRefusal('error', 'The account may not send money there.');
    const { currency } = from.books.account;
    const amount = amountFrom(body.amount, currency);
    const check = (field: string) => {
      if (amount > freeFunds(from.books)) throw new ZelmoRefusal(field, 'The account has not so much free money.');
    };
    check('amount');
    return confirmations().ask('transfer', `Transfer of ${amount} ${currency} to ${to.name}`, () => {
      check('error');
      ledgerOf(world).open({
        type: 'subaccount_transfer',
        method: 'subaccount_transfer',
        from: accountParty(from.books.account),
        to: accountParty(to.books.account),
        amount,
        currency,
      });
      return { status: 'done' };
    });
  });

  app.put<{ Body: Fields }>('/accounts/bank-account', async ({ body }) => {
    const account = accountNamed(world, body.account);
    const text = (field: string) => (typeof body[field] === 'string' ? body[field] : '');
    const iban = text('bank_account').replace(/\s/g, '').toUpperCase();
    const bic = text('bic_swift_code').replace(/\s/g, '');
    if (!isIban(iban)) throw new ZelmoRefusal('bank_account', 'The number of the bank account is not right.');
    if (bic ? ![8, 11].includes(bic.length) : account.needsBic)
      throw new ZelmoRefusal('bic_swift_code', 'The BIC has 8 or 11 signs.');
    if (text('bank_account_owner_name').trim().toLowerCase() !== world.user.name.toLowerCase())
      throw new ZelmoRefusal('bank_account_owner_name', 'The bank account must be in your own name.');
    return confirmations().ask('bank-account', `Bank account …${iban.slice(-4)} for ${account.name}`, () => {
      setBankAccount(world, account.name, iban);
      return { status: 'done' };
    });
  });

  function withdrawable(name: unknown, text: unknown, field = 'amount') {
    const account = accountNamed(world, name);
    const amount = amountFrom(text, account.books.account.currency);
    const fee = feeFor(amount);
    if (amount <= fee) throw new ZelmoRefusal(field, 'The amount must be above the fee.');
    if (amount > freeFunds(account.books)) throw new ZelmoRefusal(field, 'The account has not so much free money.');
    return { account, amount, fee };
  }

  app.get<{ Querystring: Fields }>('/accounts/withdrawal-fee', async ({ query }) => ({
    fee: withdrawable(query.account, query.amount).fee,
  }));

  app.put<{ Body: Fields }>('/accounts/withdraw', async ({ body }) => {
    const { account, amount, fee } = withdrawable(body.account, body.amount);
    const { bankAccount, blockage, books, name } = account;
    if (blockage || !bankAccount) throw new ZelmoRefusal('account', blockage ?? 'The account has no bank account yet.');
    const { reason, other_reason: other } = body;
    const hasReason = typeof reason === 'number' && Number.isInteger(reason) && reason >= 0 && reason <= 5;
    if (!hasReason || (reason === 5 && !(typeof other === 'string' && other.trim())))
      throw new ZelmoRefusal('error', 'Please tell the reason.');
    const { currency } = books.account;
    return confirmations().ask('withdraw', `Withdrawal of ${amount} ${currency} from ${name}`, () => {
      withdrawable(body.account, body.amount, 'error');
      const { reference } = ledgerOf(world).open({
        type: 'withdrawal',
        method: 'banktransfer',
        from: accountParty(books.account),
        to: bankParty({ id: '', name: 'Bank account', number: bankAccount, currency }),
        amount,
        currency,
        fee,
        status: 'pending',
        cancellable: true,
        completesAfterMs: cancellableFor,
      });
      return { reference };
    });
  });

  for (const kind of ['transfer', 'bank-account', 'withdraw'])
    app.post<{ Body: Fields | undefined }>(`/accounts/${kind}`, async ({ body }) =>
      confirmations().confirm(kind, body?.commit_sms),
    );
}
