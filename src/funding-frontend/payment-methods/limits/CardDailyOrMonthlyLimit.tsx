import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Divider, formatCurrencyNumber, GridBasis, Text, TextSize, TextVariant } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { message } from '../../translations';
import { LimitType } from '../amount/amountOptions';

type Props = { limitType: LimitType; remainingValue: number; currency: string; maximumTransactionAmount?: number };

/** Remaining card allowance for today or this month. */
export function CardDailyOrMonthlyLimit({ limitType, remainingValue, currency, maximumTransactionAmount }: Props) {
  const { lang } = useLocale();
  const { cardRemainingMonthlyLimit, cardRemainingDailyLimit } = commonMessages;
  const remaining = limitType === LimitType.Monthly ? cardRemainingMonthlyLimit : cardRemainingDailyLimit;
  return (
    <View style={styles.box}>
      <Row
        label={lang(remaining)}
        amount={remainingValue}
        currency={currency}
        variant={remainingValue <= 0 ? TextVariant.Error : TextVariant.Secondary}
      />
      <Divider />
      {!!maximumTransactionAmount && (
        <Row
          label={lang(message('deposit.perTransactionLimit'))}
          amount={maximumTransactionAmount}
          currency={currency}
          variant={TextVariant.Secondary}
        />
      )}
    </View>
  );
}

function Row({
  label,
  amount,
  currency,
  variant,
}: {
  label: string;
  amount: number;
  currency: string;
  variant: TextVariant;
}) {
  const { locale } = useLocale();
  return (
    <View style={styles.row}>
      <Text size={TextSize.size13} variant={variant}>
        {label}
      </Text>
      <Text size={TextSize.size13} variant={variant}>
        {formatCurrencyNumber(amount, {
          currencyCode: currency,
          locale,
          showCurrencySign: true,
          showCurrencyCode: true,
          showTrailingZeros: true,
        })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: GridBasis },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: GridBasis },
});
