/*
 * Contains the pieces from which transaction rows are put together. Most take the whole localised
 * transaction and pick the texts they need, which are already formatted; `Amount` gets just a
 * value and its text, so the row decides which amount it shows. Lines for a balance or for units
 * return null when they have nothing to show, so no empty line is left.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type MessageKey } from '~/design-system';
import { Text, TextAlign, TextSize, TextVariant, TextWeight, useLocale } from '~/design-system/older';
import { BuySellBadge } from '../shared/BuySellBadge';
import { getSignedAmountVariant } from '../shared/getSignedAmountVariant';
import { type LocalizedTransaction } from './localizeTransaction';

export type TransactionRowPartProps = { transaction: LocalizedTransaction };

/**
 * The default keeps the word "undefined" out of the title if the transaction has no instrument.
 */
export const Title = ({ transaction: { label, instrumentDisplayName = '' } }: TransactionRowPartProps) => (
  <Text weight={TextWeight.Bold} style={styles.title}>
    {`${label} ${instrumentDisplayName}`}
  </Text>
);

type AmountProps = {
  /** Determines the colour. If omitted, the default colour is used. */
  value?: string;
  /**
   * Text to show. If omitted, `value` is shown as it is; an empty string doesn't count as omitted.
   */
  valueT?: string;
};

/**
 * The colour depends on the raw `value`, since the formatted text may contain separators. An empty
 * `value` gets the default colour, like a missing one.
 */
export const Amount = ({ value, valueT = value }: AmountProps) => (
  <Text
    weight={TextWeight.Bold}
    align={TextAlign.Right}
    variant={value ? getSignedAmountVariant(value) : TextVariant.Primary}
  >
    {valueT}
  </Text>
);

const SecondaryText = ({ children, align }: { children: ReactNode; align?: TextAlign }) => (
  <Text size={TextSize.size14} variant={TextVariant.Secondary} align={align}>
    {children}
  </Text>
);

export function AccountBalance({ transaction }: TransactionRowPartProps) {
  // Hooks must run in the same order in each render, so this call stays above the early return.
  const { lang } = useLocale();
  // Rejected transactions have no balance, because they haven't moved any money.
  if (!transaction.accountBalanceT) return null;
  return <SecondaryText>{lang('balance_of_x', { amount: transaction.accountBalanceT })}</SecondaryText>;
}

export function UnitsAtPrice({ transaction }: TransactionRowPartProps) {
  const { lang } = useLocale();
  // Falls back to the raw direction if there is no translated one. The badge always gets the raw
  // `direction`, and `directionT` is only its text.
  const { direction, directionT = direction, units, unitsT, priceT } = transaction;
  // `amount` is the text and `count` the number behind it: for units of "10000" they are "10,000"
  // and 10000.
  const values = { amount: unitsT, count: Number(units) };
  // Without units there is no text, even if there is a price. Without a price, the message with
  // units alone is used.
  const text = unitsT && (priceT ? lang('x_units_at_x', { ...values, price: priceT }) : lang('x_units', values));
  if (!directionT && !text) return null;
  return (
    <View style={styles.units}>
      {!!directionT && (
        <BuySellBadge direction={direction} size={TextSize.size12}>
          {directionT}
        </BuySellBadge>
      )}
      {!!text && (
        <Text size={TextSize.size14} style={styles.shrinking}>
          {text}
        </Text>
      )}
    </View>
  );
}

export function TradeChangeAtPrice({ transaction }: TransactionRowPartProps) {
  const { lang } = useLocale();
  const { tradeChangeType, takeProfitT, stopLossT, trailingStopT } = transaction;
  // `localizeTransaction` has moved the order's price or distance to one of these fields. If only
  // `trailingStopT` is set, to "0.00500", the line ends with "@ 0.00500".
  const level = takeProfitT ?? stopLossT ?? trailingStopT;
  // `satisfies` has no effect at run time. It makes the compiler reject a change type that isn't a
  // message key.
  const name = tradeChangeType ? lang(tradeChangeType satisfies MessageKey) : '';
  return <Text size={TextSize.size14}>{`${name} ${level ? `@ ${level}` : ''}`}</Text>;
}

export function TimeAndTicket({ transaction: { timePartT, id } }: TransactionRowPartProps) {
  const { lang } = useLocale();
  return (
    <View style={styles.ends}>
      <SecondaryText>{timePartT}</SecondaryText>
      <SecondaryText align={TextAlign.Right}>{`${lang('ticket')} ${id}`}</SecondaryText>
    </View>
  );
}

/**
 * In `ends`, the time and the ticket sit at opposite edges, and the ticket wraps to a new line if
 * the row is too narrow for both.
 */
const styles = StyleSheet.create({
  title: { flexShrink: 1 },
  shrinking: { flexShrink: 1 },
  units: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  ends: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 },
});
