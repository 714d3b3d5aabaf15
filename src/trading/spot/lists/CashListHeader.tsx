/*
 * Shows two amounts side by side above a list. They are read from the live account values, so the
 * header needs no data from the list that it belongs to. `Amount` formats each of them in the
 * account's currency.
 */
import { StyleSheet, View } from 'react-native';
import {
  Divider,
  formatCurrencyNumber,
  GridBasis,
  type MessageKey,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
} from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { useLiveAccountValue } from '../../data/account/accountUpdateStore';
import { addDecimals } from '../../data/calculations/decimal';
import { getCurrencyParameters, mapToCurrencyCode } from '../../data/formatting/amounts';

/**
 * List header for spot accounts. Shows the available cash, and either the value of the coins or the cash reserved by
 * pending orders.
 */
export function CashListHeader({
  secondTitle = 'crypto_balance',
}: {
  secondTitle?: 'crypto_balance' | 'pending_orders_value';
}) {
  const balance = useLiveAccountValue((account) => account.balance);
  const reserved = useLiveAccountValue(({ spot }) => spot?.reservedAmount);
  const coins = useLiveAccountValue(({ netAssetsValue }) => netAssetsValue);
  // With a balance of 1000 and 250 reserved, 750 is available. If either value is unknown, so is
  // the result, because treating a missing reservation as 0 would show too much cash.
  const free = balance === undefined || reserved === undefined ? undefined : addDecimals(balance, -reserved);
  return (
    <>
      <View style={styles.row}>
        <Amount title="cash_available" amount={free} />
        <Amount
          title={secondTitle}
          amount={secondTitle === 'crypto_balance' ? coins : reserved}
          align={TextAlign.Right}
        />
      </View>
      <Divider />
    </>
  );
}

/**
 * Only undefined is shown as a dash. An amount of 0 is a known value and is formatted like any
 * other.
 */
function Amount({ title, amount, align }: { title: MessageKey; amount?: number; align?: TextAlign }) {
  const { lang, locale } = useLocale();
  const { currency } = useAccount();
  return (
    <View style={styles.column}>
      <Text weight={TextWeight.Bold} align={align}>
        {amount === undefined
          ? '-'
          : formatCurrencyNumber(amount, getCurrencyParameters(locale, mapToCurrencyCode(currency)))}
      </Text>
      <Text size={TextSize.size12} variant={TextVariant.Secondary} align={align}>
        {lang(title)}
      </Text>
    </View>
  );
}

/**
 * The specific `paddingBottom` takes precedence over `padding`, so the space above the divider is
 * half that on the other sides.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: GridBasis, padding: 2 * GridBasis, paddingBottom: GridBasis },
  column: { flex: 1 },
});
