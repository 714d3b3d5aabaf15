/*
 * Chooses how a transaction is drawn and which details it can open. A few row components are built
 * once when the module loads, and a map assigns them to transaction types.
 * `getTransactionComponent` handles known fills first, then looks up the type and falls back to
 * `notice`. The components must stay at module level, because React would remount a row whose
 * component is created anew in each render.
 */
import { type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { fillReasons } from '../engine/fillReasons';
import { TransactionType } from '../engine/wire';
import { NativeTransactionDetailsActionType } from '../enumerations';
import { type LocalizedTransaction } from './localizeTransaction';
import {
  AccountBalance,
  Amount,
  type RowPartProps,
  TimeAndTicket,
  Title,
  TradeChangeAtPrice,
  UnitsAtPrice,
} from './rowParts';

type AmountOf = (transaction: LocalizedTransaction) => { value?: string; valueT?: string };

/** A kind of row: its title with an amount or none, and the lines below. */
const rowOf = (amountOf: AmountOf | undefined, ...lines: ComponentType<RowPartProps>[]) =>
  function Row({ transaction }: RowPartProps) {
    return (
      <View style={styles.lines}>
        <View style={styles.titleLine}>
          <Title transaction={transaction} />
          {amountOf && <Amount {...amountOf(transaction)} />}
        </View>
        {lines.map((Line, index) => (
          // A kind of row always has the same lines.
          <Line key={index} transaction={transaction} />
        ))}
      </View>
    );
  };

/**
 * Passes the raw value along with the text, whereas `plainAmount` passes only the text.
 */
const signedAmount: AmountOf = ({ amount, amountT }) => ({ value: amount, valueT: amountT });
const plainAmount: AmountOf = ({ amountT }) => ({ valueT: amountT });
const netProfit: AmountOf = ({ netPL, netPLT }) => ({ value: netPL, valueT: netPLT });

const booking = rowOf(signedAmount, AccountBalance, TimeAndTicket);
const transfer = rowOf(plainAmount, AccountBalance, TimeAndTicket);
/**
 * Has no entry in `types`, because the type alone isn't enough to choose it: the reason must be
 * known too.
 */
const fill = rowOf(netProfit, UnitsAtPrice, AccountBalance, TimeAndTicket);
const tradeChange = rowOf(undefined, TradeChangeAtPrice, TimeAndTicket);
const order = rowOf(undefined, UnitsAtPrice, TimeAndTicket);
/**
 * Also used for fills whose reason isn't in `fillReasons`, as `OrderFill` isn't in the map.
 */
const notice = rowOf(undefined, TimeAndTicket);

/**
 * Restricts the table to keys of `TransactionType`, so a misspelt name is a compile error.
 */
type TypeName = keyof typeof TransactionType;

/** Which types are drawn alike; all others are notices. */
const types: [row: ComponentType<RowPartProps>, ...names: TypeName[]][] = [
  [booking, 'DailyFinancing', 'DividendAdjustment'],
  [transfer, 'TransferFunds', 'TransferFundsReject'],
  [tradeChange, 'TakeProfitOrder', 'StopLossOrder', 'TrailingStopLossOrder', 'GuaranteedStopLossOrder'],
  [tradeChange, 'TakeProfitOrderReject', 'StopLossOrderReject'],
  [tradeChange, 'TrailingStopLossOrderReject', 'GuaranteedStopLossOrderReject'],
  [order, 'LimitOrder', 'StopOrder', 'MarketIfTouchedOrder'],
  [order, 'LimitOrderReject', 'StopOrderReject', 'MarketOrderReject', 'MarketIfTouchedOrderReject'],
];
/**
 * Turns the table into one entry for each type: the `booking` line gives two entries with the same
 * component. The keys are the values of `TransactionType`, not the names. If a name were listed
 * twice, the later line would win.
 */
const rows = new Map<string, ComponentType<RowPartProps>>(
  types.flatMap(([row, ...names]) => names.map((name) => [TransactionType[name], row] as const)),
);

type RowKind = {
  TransactionComponent: ComponentType<RowPartProps>;
  /** What the host shows when the row is pressed. */
  detailsActionType?: NativeTransactionDetailsActionType;
};

/** A fill for a reason that nobody knows has no details to show. */
export function getTransactionComponent({ type, reason }: Pick<LocalizedTransaction, 'type' | 'reason'>): RowKind {
  // Has to come before the lookup, which would give every fill the `notice` row.
  if (type === TransactionType.OrderFill && fillReasons.has(reason))
    return { TransactionComponent: fill, detailsActionType: NativeTransactionDetailsActionType.OrderFill };
  const TransactionComponent = rows.get(type) ?? notice;
  // Of the types that reach this point, only daily financing has details. For the others,
  // `detailsActionType` is left out, and callers can use that to tell that the row can't be
  // pressed.
  return type === TransactionType.DailyFinancing
    ? { TransactionComponent, detailsActionType: NativeTransactionDetailsActionType.DailyFinancing }
    : { TransactionComponent };
}

const styles = StyleSheet.create({
  lines: { flexGrow: 1, flexShrink: 1, gap: 4 },
  titleLine: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
});
