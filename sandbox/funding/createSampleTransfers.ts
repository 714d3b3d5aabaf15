import type { Broker } from '../broker/broker';
import type { TransferOrder } from './ledger';
import { createAccountParty, createBankParty, createCardParty, type TransferParty } from './transferParties';

const DAY_MS = 86_400_000;

type Row = [
  daysAgo: number,
  account: string,
  other: TransferParty | string,
  amount: number,
  more?: Partial<TransferOrder>,
];

const card = createCardParty({ brand: 'Mastercard', lastFour: '4444', discriminator: 'credit_card' });
const bank = (currency: string) => createBankParty({ id: '5', name: 'Harbour Trust', number: '5550100005', currency });
const payPalParty: TransferParty = { discriminator: 'paypal', name: 'PayPal alex.morgan@customer.example' };

const sampleDeposits: Row[] = [
  [390, 'Live USD', card, 300, { status: 'declined' }],
  [250, 'Live GBP', payPalParty, 120, { status: 'canceled' }],
  [130, 'Live EUR', card, 750, { fee: 7.5 }],
  [40, 'Live SGD', bank('SGD'), 2000, { status: 'returned' }],
  [3, 'Live USD', bank('USD'), 900, { status: 'in flight' }],
  [2, 'Live MARL', card, 50, { status: 'initial' }],
  [0.2, 'Live GBP', bank('GBP'), 400, { status: 'new' }],
];

const sampleWithdrawals: Row[] = [
  [300, 'Live EUR', bank('EUR'), 500, { fee: 20 }],
  [170, 'Live GBP', bank('GBP'), 250, { status: 'declined' }],
  [60, 'Live MARL', bank('USD'), 1000, { status: 'returned' }],
  [0.1, 'Live USD', bank('USD'), 100, { fee: 5, status: 'pending', cancellable: true }],
];

const sampleAccountTransfers: Row[] = [
  [340, 'Live USD', 'Live MARL', 200],
  [210, 'Live USD', 'Live EUR', 425, { converted: { amount: 391.63, currency: 'EUR', rate: 0.921493 } }],
  [90, 'Live Crypto', 'Live USD', 300, { status: 'canceled' }],
  [20, 'Live MARL', 'Live USD', 50],
  [5, 'Live GBP', 'Live USD', 80, { converted: { amount: 101.6, currency: 'USD', rate: 1.27 } }],
  [1, 'Live JPY', 'Live USD', 15_000, { converted: { amount: 100, currency: 'USD', rate: 0.006667 } }],
];

/** Creates payments with every type and outcome, spread over more than a year, oldest first. */
export function createSampleTransfers(broker: Broker): (TransferOrder & { time: number })[] {
  const getAccount = (name: string) => broker.allBooks.find(({ account }) => account.displayName === name)!.account;
  const toParty = (other: TransferParty | string) =>
    typeof other === 'string' ? createAccountParty(getAccount(other)) : other;
  const createOrders = (type: TransferOrder['type'], method: string, rows: Row[]) =>
    rows.map(([daysAgo, name, other, amount, more]) => {
      const account = getAccount(name);
      const [from, to] =
        type === 'deposit'
          ? [toParty(other), createAccountParty(account)]
          : [createAccountParty(account), toParty(other)];
      const time = broker.now() - daysAgo * DAY_MS;
      return { time, type, method, from, to, amount, currency: account.currency, ...more };
    });
  return [
    ...createOrders('deposit', 'wire', sampleDeposits),
    ...createOrders('withdrawal', 'wire', sampleWithdrawals),
    ...createOrders('subaccount_transfer', 'subaccount_transfer', sampleAccountTransfers),
  ].sort((a, b) => a.time - b.time);
}
