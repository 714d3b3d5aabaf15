/*
 * Checks that the ledger and the broker's accounts agree while transfers start, complete, fail or
 * are cancelled. Each test starts its own world through startLedger, moves money with its
 * `deposit` and `withdraw` helpers or with startTransfer, and then compares balances with what the
 * ledger reports. Time passes only where a test moves the world's clock forward.
 */
import { getBroker } from '../broker/broker';
import { World, type SceneOptions } from '../world/world';
import { getTradingAccounts } from './fundingCustomer';
import { getLedger, type TransferOrder } from './ledger';
import { createAccountParty, createBankParty, type TransferParty } from './transferParties';
import { wednesdayNoon } from '../world/wednesdayNoon';

/**
 * `splice(0)` empties the list while returning its worlds, so each world is closed once, even if
 * its test failed.
 */
const startedWorlds: World[] = [];
afterEach(() => startedWorlds.splice(0).forEach((world) => world.close()));

/** Starts a scene in which "Practice USD" has a balance of 1000 and no trades. */
function startLedger(options: SceneOptions = {}) {
  // `options` comes last so that a test can replace the scene.
  const world = new World({ held: true, at: wednesdayNoon, scene: 'new-customer', ...options });
  startedWorlds.push(world);
  const [books] = getBroker(world).allBooks;
  // Booked as a transaction, so the transactions still add up to the balance. The type CORRECTION
  // keeps the ledger from listing it as an earlier payment.
  books!.changeBalance('CORRECTION', 1000 - books!.balance, '');
  const ledger = getLedger(world);
  const customerParty = createAccountParty(books!.account);
  const bank = createBankParty({ id: '5', name: 'Harbour Trust', number: '0005', currency: 'USD' });
  // `more` is spread last and replaces the placeholder amount of 0 and the status "pending".
  // Without another status, a payment stays open until the test ends it.
  const pay = (type: TransferOrder['type'], from: TransferParty, to: TransferParty, more: Partial<TransferOrder>) =>
    ledger.startTransfer({ type, method: 'wire', from, to, amount: 0, currency: 'USD', status: 'pending', ...more })
      .reference;
  return {
    world,
    ledger,
    books: books!,
    deposit: (amount: number, more = {}) => pay('deposit', bank, customerParty, { amount, ...more }),
    withdraw: (amount: number, more = {}) => pay('withdrawal', customerParty, bank, { amount, ...more }),
  };
}

test('refunds a withdrawal if it is cancelled', () => {
  const { ledger, books, withdraw } = startLedger();
  // The full 300 leaves the account at once, so 1000 becomes 700. The fee only reduces what the
  // bank receives: 300 - 20 = 280.
  const reference = withdraw(300, { cancellable: true, fee: 20 });
  expect([books.balance, ledger.find(reference)]).toEqual([
    700,
    expect.objectContaining({
      amount: '300.00',
      totalAmount: '280.00',
      service_fee_amount: '20.00',
      cancellable: true,
    }),
  ]);
  ledger.endTransfer(reference, 'canceled');
  expect([books.balance, ledger.find(reference).cancellable]).toEqual([1000, false]);
  // A second ending has to fail, or the account would be changed again for the same transfer.
  expect(() => ledger.endTransfer(reference, 'completed')).toThrow('has already ended');
  expect(books.balance).toBe(1000);
});

test.each([
  ['completed', 2000],
  ['declined', 1000],
  ['returned', 1000],
] as const)('after a deposit with advance credit is %s, the account balance is %d', (status, balance) => {
  const { world, ledger, books, deposit } = startLedger();
  const getPendingAdvances = () => getTradingAccounts(world, 'DEMO')[0]!.ach_advances_pending;
  const reference = deposit(1000, { advanceCredit: 300 });
  // Only the advance of 300 is credited at first. Completion adds the remaining 700 to reach 2000,
  // while the other endings take the 300 back.
  expect([books.balance, getPendingAdvances()]).toEqual([1300, '300.00']);
  ledger.endTransfer(reference, status);
  expect([books.balance, getPendingAdvances()]).toEqual([balance, '0.00']);
  // Reversals are booked as transactions too, so the sum has to match the balance after every
  // ending.
  expect(books.transactions.reduce((sum, { amount }) => sum + amount, 0)).toBe(balance);
});

test('completes a transfer automatically when it is due, unless it has already ended', () => {
  const { world, ledger, books, deposit, withdraw } = startLedger();
  const delayed = { completesAfterMs: 60_000 };
  deposit(100, { ...delayed, fee: 6 });
  const cancelledWithdrawal = withdraw(50, delayed);
  ledger.endTransfer(cancelledWithdrawal, 'canceled');
  // One millisecond before it is due, the deposit is still open and the cancelled withdrawal has
  // been refunded. The next millisecond credits 100 - 6 = 94.
  world.clock.forward(59_999);
  expect(books.balance).toBe(1000);
  world.clock.forward(1);
  expect(books.balance).toBe(1094);
  // The withdrawal was started last, so it is listed first.
  expect(ledger.list('DEMO').map(({ status }) => status)).toEqual(['canceled', 'completed']);
});

test("leaves the account's balance unchanged if a payment is declined immediately", () => {
  const { books, deposit, withdraw } = startLedger();
  // The count also rules out a debit followed by a refund, which would leave the same balance.
  const before = books.transactions.length;
  deposit(100, { status: 'declined', advanceCredit: 50 });
  withdraw(100, { status: 'declined' });
  expect([books.balance, books.transactions.length]).toEqual([1000, before]);
});

test('credits a transfer between accounts in the currency of the receiving account', () => {
  const { world, ledger } = startLedger({ scene: 'everyday' });
  const broker = getBroker(world);
  const [dollars, euros] = ['7100002', '7100004'].map((id) => broker.getBooks(id));
  const before = [dollars!.balance, euros!.balance];
  const transfer = ledger.startTransfer({
    type: 'subaccount_transfer',
    method: 'subaccount_transfer',
    from: createAccountParty(dollars!.account),
    to: createAccountParty(euros!.account),
    amount: 100,
    currency: 'USD',
    converted: { amount: 92.13, currency: 'EUR', rate: 0.9213 },
  });
  // Compares changes instead of balances, because the scene's accounts have their own starting
  // balances. Rounding to two decimals hides floating-point noise.
  expect([dollars!.balance - before[0]!, euros!.balance - before[1]!].map((change) => change.toFixed(2))).toEqual([
    '-100.00',
    '92.13',
  ]);
  expect(transfer).toMatchObject({
    status: 'completed',
    fund: 'LIVE',
    amount: '100.00',
    totalAmount: '92.13',
    totalAmount_currency: 'EUR',
    conversion_rate: '0.9213',
  });
});

test('lists earlier deposits and withdrawals without changing the account balance again', () => {
  const { world, ledger } = startLedger({ scene: 'everyday' });
  const broker = getBroker(world);
  const bookedPayments = broker.allBooks.flatMap(({ transactions }) =>
    transactions.filter(({ type }) => type === 'DEPOSIT' || type === 'WITHDRAWAL'),
  );
  const transfers = ledger.list();
  expect(transfers).toHaveLength(bookedPayments.length);
  expect(new Set(transfers.map(({ status }) => status))).toEqual(new Set(['completed']));
  const times = transfers.map(({ transaction_date_time: time }) => time);
  // ISO timestamps sort as text in chronological order, so the reversed sort is newest first.
  expect(times).toEqual([...times].sort().reverse());
});
