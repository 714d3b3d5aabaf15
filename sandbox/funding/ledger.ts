/*
 * Keeps a scene's list of transfers and books their effect on the account balances. The list
 * begins with payments derived from transactions that are already booked, so these cause no new
 * balance changes. New orders go through startTransfer, which debits the sender at once; they end
 * there, through endTransfer or through a timer on the world's clock. All endings meet in
 * completeOrRevert, which either credits the outstanding amount or undoes the recorded balance
 * changes. Callers get a response that is built from the internal entry on each call.
 */
import { type Broker, getBroker } from '../broker/broker';
import { NotFoundError } from '../broker/accountBooks';
import { formatMoney, roundMoney } from '../broker/money';
import type { Account } from '../world/user';
import { ApiError } from '../world/apiError';
import { defineSceneState, type World } from '../world/world';
import { createAccountParty, createBankParty, createCardParty, type TransferParty } from './transferParties';
import { createSampleTransfers } from './createSampleTransfers';

/**
 * Separate from the open statuses so that endTransfer can't be given a status that leaves a
 * transfer open. `finalStatuses` has to list the same values.
 */
export type FinalTransferStatus = 'completed' | 'declined' | 'canceled' | 'returned';
export type TransferStatus = FinalTransferStatus | 'initial' | 'new' | 'pending' | 'in flight';

/**
 * At least one party needs an `accountId`, because the response takes its fund from the sender's
 * account or else from the recipient's. A party without one is external, and no balance is booked
 * for it.
 */
export interface TransferOrder {
  type: 'deposit' | 'withdrawal' | 'subaccount_transfer';
  /** Payment method ID in the app. */
  method: string;
  from: TransferParty;
  to: TransferParty;
  /**
   * Positive amount in `currency`, before the fee. The ledger adds the sign when it debits the
   * sender.
   */
  amount: number;
  currency: string;
  /** Fee in the recipient's currency, deducted from the credited amount. */
  fee?: number;
  /** Credited amount if the recipient's currency differs. */
  converted?: { amount: number; currency: string; rate: number };
  /** Defaults to "completed". */
  status?: TransferStatus;
  /** Advance credit, paid out before the transfer is completed. */
  advanceCredit?: number;
  /**
   * Without it, an open transfer waits for endTransfer. It has no effect if the order starts with
   * a final status.
   */
  completesAfterMs?: number;
  /**
   * Only controls the flag in the response, which turns false once the transfer has ended.
   * endTransfer doesn't depend on it.
   */
  cancellable?: boolean;
}

/** Transfer in the format of the funding history, with additional fields for internal use. */
export interface Transfer {
  reference: string;
  transaction_date_time: string;
  transaction_type: TransferOrder['type'];
  transaction_from: string;
  discriminator_from: string;
  transaction_to: string;
  discriminator_to: string;
  amount: string;
  amount_currency: string;
  /**
   * What the recipient gets after the fee, in the recipient's currency, whereas `amount` is what
   * the sender pays.
   */
  totalAmount: string;
  totalAmount_currency: string;
  conversion_rate?: string;
  service_fee_amount?: string;
  service_fee_currency?: string;
  merchant_fee_amount?: string;
  merchant_fee_currency?: string;
  status: TransferStatus;
  cancellable: boolean;
  fund: Account['fund'];
  /** US dollar value when the transfer started. */
  dollars: number;
  method: string;
  from: TransferParty;
  to: TransferParty;
}

/**
 * The order stays as it was given. Progress is kept in `status` and `balanceChanges`.
 */
interface Entry {
  order: TransferOrder;
  reference: string;
  time: number;
  dollars: number;
  status: TransferStatus;
  /** Balance changes that the transfer has caused so far. Needed to revert the transfer. */
  balanceChanges: { accountId: string; amount: number }[];
}

const finalStatuses = new Set<string>(['completed', 'declined', 'canceled', 'returned']);
const hasTransferEnded = ({ status }: Entry) => finalStatuses.has(status);

/** Transaction descriptions by payment method. Defaults to "Bank transfer". */
const transactionLabels: Record<string, string> = {
  credit_adjustment: 'Virtual funds',
  debit_adjustment: 'Virtual funds',
  payflow_ach: 'ACH payment',
  paypal: 'PayPal',
  check: 'Cheque',
  braintree: 'Card payment',
  spreedly: 'Card payment',
  nuvei: 'Card payment',
  card_refund: 'Card payment',
  subaccount_transfer: 'Transfer between accounts',
};

/**
 * Ledger for all deposits, withdrawals and transfers. Also records their balance changes in the broker's accounts, so
 * that balances, transactions and the funding history stay consistent.
 */
export class Ledger {
  private readonly entries: Entry[];
  /** Reference number of the latest transfer. */
  lastReference = 5_000_000;

  constructor(
    private readonly world: World,
    private readonly broker: Broker,
  ) {
    // Field initializers run before this line, so numbering starts at 5000001. The payments arrive
    // oldest first, which makes the numbers rise with time.
    this.entries = getPastPayments(broker).map((payment) => ({ ...payment, reference: this.nextReference() }));
    if (!world.scene.rules.manyTransfers) return;
    // Unlike the past payments, these orders go through startTransfer and so book their own
    // balance changes. `time` is split off because it isn't part of an order.
    for (const { time, ...order } of createSampleTransfers(broker))
      broker.runAtPastTime(time, () => this.startTransfer(order));
  }

  /** Debits the sender immediately and credits the recipient when the transfer is completed. */
  startTransfer(order: TransferOrder): Transfer {
    const { from, to, amount, advanceCredit = 0, status = 'completed', completesAfterMs } = order;
    const time = this.broker.now();
    const dollars = calculateDollarValue(this.broker, order, time);
    const entry: Entry = { order, reference: this.nextReference(), time, dollars, status: 'new', balanceChanges: [] };
    this.entries.push(entry);
    // Transfers that fail immediately never change a balance.
    if (!finalStatuses.has(status) || status === 'completed') {
      // For a withdrawal of 300, this debits 300 now. For a deposit from a bank, it does nothing,
      // and only an advance is credited in the next step.
      this.recordMovement(entry, from, -amount);
      this.recordMovement(entry, to, advanceCredit);
    }
    // With "completed", this credits the rest in the same call. With the other final statuses, no
    // balance change has been recorded, so there is nothing to revert.
    if (finalStatuses.has(status)) this.completeOrRevert(entry, status as FinalTransferStatus);
    else entry.status = status;
    // The timer isn't removed when endTransfer is called earlier. The callback therefore checks
    // the status again, or the recipient could be credited after a cancellation or a second time.
    if (completesAfterMs !== undefined && !hasTransferEnded(entry))
      this.world.clock.at(
        time + completesAfterMs,
        () => hasTransferEnded(entry) || this.completeOrRevert(entry, 'completed'),
      );
    return this.buildResponse(entry);
  }

  /** Completes or reverts a transfer. Throws an error if it has already ended. */
  endTransfer(reference: string, status: FinalTransferStatus): Transfer {
    const entry = this.getEntry(reference);
    // Needed because `balanceChanges` is kept after the end: a second call would revert or credit
    // the same money again.
    if (hasTransferEnded(entry))
      throw new ApiError(`Transfer ${reference} has already ended with the status "${entry.status}".`);
    this.completeOrRevert(entry, status);
    return this.buildResponse(entry);
  }

  find(reference: string): Transfer {
    return this.buildResponse(this.getEntry(reference));
  }

  /** Returns the transfers, newest first. */
  list(fund?: Account['fund']): Transfer[] {
    // toReversed makes a copy, so sorting doesn't disturb `entries`. The sort is stable, so of two
    // transfers with the same time, the one added later comes first.
    const newest = this.entries.toReversed().sort((a, b) => b.time - a.time);
    const transfers = newest.map((entry) => this.buildResponse(entry));
    return fund ? transfers.filter((transfer) => transfer.fund === fund) : transfers;
  }

  /** Returns the total advance credit for pending deposits, either for one account or for all accounts. */
  getAdvanceCredit(accountId?: string): number {
    // Without an `accountId`, the `undefined` in the array matches every open entry. With one,
    // only transfers to that account count.
    const openEntries = this.entries.filter(
      (entry) => !hasTransferEnded(entry) && [undefined, entry.order.to.accountId].includes(accountId),
    );
    return openEntries.reduce((sum, { order }) => sum + (order.advanceCredit ?? 0), 0);
  }

  private completeOrRevert(entry: Entry, status: FinalTransferStatus) {
    // Set before any reversal, because revertMovement puts the new status into the transaction's
    // description.
    entry.status = status;
    // Deducts the advance that was already paid: a deposit of 1000 with an advance of 300 and no
    // fee credits 700 here.
    if (status === 'completed')
      this.recordMovement(entry, entry.order.to, getCreditedAmount(entry.order) - (entry.order.advanceCredit ?? 0));
    else for (const { accountId, amount } of entry.balanceChanges) this.revertMovement(entry, accountId, amount);
  }

  private recordMovement({ order, balanceChanges }: Entry, { accountId }: TransferParty, amount: number) {
    // Skips external parties and empty movements, such as a missing advance, so that no
    // transaction over 0 is booked.
    if (accountId === undefined || amount === 0) return;
    this.broker
      .getBooks(accountId)
      .changeBalance(amount < 0 ? 'WITHDRAWAL' : 'DEPOSIT', amount, getTransactionLabel(order));
    // Recorded with its sign and only after the booking succeeded, so a reversal undoes just what
    // really happened.
    balanceChanges.push({ accountId, amount });
  }

  /**
   * Books the opposite amount, described for example as "Bank transfer canceled". It isn't added
   * to `balanceChanges`, which completeOrRevert is looping over at that moment.
   */
  private revertMovement({ order, status }: Entry, accountId: string, amount: number) {
    this.broker.getBooks(accountId).changeBalance('CORRECTION', -amount, `${getTransactionLabel(order)} ${status}`);
  }

  private getEntry(reference: string) {
    const entry = this.entries.find((other) => other.reference === reference);
    if (!entry) throw new NotFoundError(`There is no transfer ${reference}`);
    return entry;
  }

  private nextReference() {
    return String(++this.lastReference);
  }

  private buildResponse(entry: Entry): Transfer {
    const { order, reference, time, dollars, status } = entry;
    const { type, method, from, to, amount, currency, fee, converted, cancellable = false } = order;
    const payeeCurrency = converted?.currency ?? currency;
    // Called only if the order has a fee, which is why `fee!` holds. A deposit gets
    // `merchant_fee_amount`, other types get `service_fee_amount`. A fee of 0 is still reported.
    const feeFields = (name: 'service' | 'merchant') => ({
      [`${name}_fee_amount`]: formatMoney(fee!, payeeCurrency),
      [`${name}_fee_currency`]: payeeCurrency,
    });
    return {
      reference,
      transaction_date_time: new Date(time).toISOString(),
      transaction_type: type,
      transaction_from: from.name,
      discriminator_from: from.discriminator,
      transaction_to: to.name,
      discriminator_to: to.discriminator,
      amount: formatMoney(amount, currency),
      amount_currency: currency,
      totalAmount: formatMoney(getCreditedAmount(order), payeeCurrency),
      totalAmount_currency: payeeCurrency,
      ...(converted && { conversion_rate: String(converted.rate) }),
      ...(fee !== undefined && feeFields(type === 'deposit' ? 'merchant' : 'service')),
      status,
      cancellable: cancellable && !hasTransferEnded(entry),
      fund: this.broker.getBooks((from.accountId ?? to.accountId)!).account.fund,
      dollars,
      method,
      from,
      to,
    };
  }
}

const getTransactionLabel = ({ method }: TransferOrder) => transactionLabels[method] ?? 'Bank transfer';

/**
 * Uses the rate at the given time and the amount before the fee. The result is stored in the
 * entry, so later rates don't change it.
 */
const calculateDollarValue = ({ market }: Broker, { amount, currency }: TransferOrder, time: number) =>
  roundMoney(amount * market.getDollarValue(currency, time), 'USD');

/**
 * Converts first and then deducts the fee, which is already in the recipient's currency. 100 USD
 * converted to 92.13 EUR with a fee of 2 EUR gives 90.13 EUR.
 */
const getCreditedAmount = ({ amount, currency, converted, fee = 0 }: TransferOrder) =>
  roundMoney((converted?.amount ?? amount) - fee, converted?.currency ?? currency);

/** Returns the payments from before the start of the scene, based on the transactions of the broker's accounts. */
function getPastPayments(broker: Broker): Omit<Entry, 'reference'>[] {
  const payments = broker.allBooks.flatMap(({ account, transactions }) =>
    transactions
      .filter(({ type }) => type === 'DEPOSIT' || type === 'WITHDRAWAL')
      .map(({ type, creationTime, ref, amount }): Omit<Entry, 'reference'> => {
        const isDeposit = type === 'DEPOSIT';
        const { currency } = account;
        // The description is all that tells the payment methods apart here. Anything other than
        // this exact text is treated as a bank transfer.
        const isCardPayment = ref === 'Card payment';
        const externalParty = isCardPayment
          ? createCardParty({ brand: 'Mastercard', lastFour: '4444', discriminator: 'credit_card' })
          : createBankParty({ id: '5', name: 'Harbour Trust', number: '5550100005', currency });
        const customerParty = createAccountParty(account);
        const order: TransferOrder = {
          type: isDeposit ? 'deposit' : 'withdrawal',
          method: isCardPayment ? 'credit_card' : 'wire',
          from: isDeposit ? externalParty : customerParty,
          to: isDeposit ? customerParty : externalParty,
          amount: Math.abs(amount),
          currency,
        };
        const dollars = calculateDollarValue(broker, order, creationTime);
        // `balanceChanges` stays empty because the account already contains this payment.
        return { order, time: creationTime, dollars, status: 'completed', balanceChanges: [] };
      }),
  );
  // flatMap groups the payments by account, so they are sorted by time before the constructor
  // numbers them.
  return payments.sort((a, b) => a.time - b.time);
}

/**
 * Callers in a scene share this ledger, so the trading accounts show advances for transfers that
 * were started elsewhere.
 */
export const getLedger = defineSceneState((world) => new Ledger(world, getBroker(world)));
