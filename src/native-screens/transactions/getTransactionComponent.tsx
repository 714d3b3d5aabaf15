import { type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { fillReasons } from '../engine/fillReasons';
import { TransactionType } from '../engine/engineApi';
import { NativeTransactionDetailsActionType } from '../enumerations';
import { type LocalizedTransaction } from './localizeTransaction';
import {
  AccountBalance,
  Amount,
  TimeAndTicket,
  Title,
  TradeChangeAtPrice,
  type TransactionRowPartProps,
  UnitsAtPrice,
} from './transactionRowParts';

type GetRowAmount = (transaction: LocalizedTransaction) => { value?: string; valueT?: string };

/** Creates a row component with a title, an optional amount and the given lines below it. */
const createTransactionRow = (
  getAmount: GetRowAmount | undefined,
  ...lines: ComponentType<TransactionRowPartProps>[]
) =>
  function Row({ transaction }: TransactionRowPartProps) {
    return (
      <View style={styles.lines}>
        <View style={styles.titleLine}>
          <Title transaction={transaction} />
          {getAmount && <Amount {...getAmount(transaction)} />}
        </View>
        {lines.map((Line, index) => (
          // The lines never change, so their index is a stable key.
          <Line key={index} transaction={transaction} />
        ))}
      </View>
    );
  };

const getSignedAmount: GetRowAmount = ({ amount, amountT }) => ({ value: amount, valueT: amountT });
const getUnsignedAmount: GetRowAmount = ({ amountT }) => ({ valueT: amountT });
const getNetProfit: GetRowAmount = ({ netPL, netPLT }) => ({ value: netPL, valueT: netPLT });

const BookingRow = createTransactionRow(getSignedAmount, AccountBalance, TimeAndTicket);
const TransferRow = createTransactionRow(getUnsignedAmount, AccountBalance, TimeAndTicket);
const FillRow = createTransactionRow(getNetProfit, UnitsAtPrice, AccountBalance, TimeAndTicket);
const TradeChangeRow = createTransactionRow(undefined, TradeChangeAtPrice, TimeAndTicket);
const OrderRow = createTransactionRow(undefined, UnitsAtPrice, TimeAndTicket);
const DefaultRow = createTransactionRow(undefined, TimeAndTicket);

type TransactionTypeName = keyof typeof TransactionType;

/** Row components, each with the transaction types that use it. */
const typesByRow: [row: ComponentType<TransactionRowPartProps>, ...names: TransactionTypeName[]][] = [
  [BookingRow, 'DailyFinancing', 'DividendAdjustment'],
  [TransferRow, 'TransferFunds', 'TransferFundsReject'],
  [TradeChangeRow, 'TakeProfitOrder', 'StopLossOrder', 'TrailingStopLossOrder', 'GuaranteedStopLossOrder'],
  [TradeChangeRow, 'TakeProfitOrderReject', 'StopLossOrderReject'],
  [TradeChangeRow, 'TrailingStopLossOrderReject', 'GuaranteedStopLossOrderReject'],
  [OrderRow, 'LimitOrder', 'StopOrder', 'MarketIfTouchedOrder'],
  [OrderRow, 'LimitOrderReject', 'StopOrderReject', 'MarketOrderReject', 'MarketIfTouchedOrderReject'],
];
const rowByType = new Map<string, ComponentType<TransactionRowPartProps>>(
  typesByRow.flatMap(([row, ...names]) => names.map((name) => [TransactionType[name], row] as const)),
);

type TransactionRowConfig = {
  TransactionComponent: ComponentType<TransactionRowPartProps>;
  /** Details that the host opens when the user presses the row. */
  detailsActionType?: NativeTransactionDetailsActionType;
};

/**
 * Returns the row component for a transaction, and the type of details that the host can open for it. Order fills with
 * an unknown reason have no details.
 */
export function getTransactionComponent({
  type,
  reason,
}: Pick<LocalizedTransaction, 'type' | 'reason'>): TransactionRowConfig {
  if (type === TransactionType.OrderFill && fillReasons.has(reason))
    return { TransactionComponent: FillRow, detailsActionType: NativeTransactionDetailsActionType.OrderFill };
  const TransactionComponent = rowByType.get(type) ?? DefaultRow;
  return type === TransactionType.DailyFinancing
    ? { TransactionComponent, detailsActionType: NativeTransactionDetailsActionType.DailyFinancing }
    : { TransactionComponent };
}

const styles = StyleSheet.create({
  lines: { flexGrow: 1, flexShrink: 1, gap: 4 },
  titleLine: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
});
