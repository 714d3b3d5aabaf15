/*
 * Shows the conversion rate in both directions, the amount that results and how often the rate is
 * refreshed. The numbers come from the quote that the parent passes in; nothing is fetched or
 * stored here, so the parent decides when a quote is replaced or dropped. Without a quote, dashes
 * take the place of the values. The two flags affect only the look: `pending` dims the block, and
 * `conversionNotPossible` changes the style of the result.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  formatCurrencyNumber,
  GridBasis,
  Icon,
  IconName,
  IconSize,
  type Locale,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  TooltipInPortal,
  TooltipPlacement,
  TooltipType,
} from '~/design-system/funding';
import { localiseDecimalSeparator, useResponsive } from '~/page-kit';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { commonMessages } from '../../core/locales/commonMessages';
import { CURRENCY_CONVERSION_QUOTE_INTERVAL } from '../../core/settings/constants';
import { message } from '../../translations';
import { type TransferQuote } from './useTransfer';

type NumericValue = number | string | undefined;

/**
 * Rates and amounts need different precision, so each caller passes its own `decimalPoint`.
 */
type MoneyFormat = { locale: Locale; decimalPoint: number; showCurrencySign?: boolean };

/**
 * Accepts numbers and numeric strings. Undefined becomes 0, but a string that doesn't start with a
 * number becomes NaN and reaches the formatter as such. The value passes through a floating-point
 * number, so use the result for display and not for calculations. The fixed options come after the
 * spread and therefore win over the caller's.
 */
const format = (value: NumericValue, currencyCode: string, options: MoneyFormat) =>
  formatCurrencyNumber(Number.parseFloat(String(value ?? 0)), {
    ...options,
    currencyCode,
    showCurrencyCode: true,
    showTrailingZeros: true,
  });

type Props = {
  sourceAccount: FundingTradingAccount;
  destinationAccount: FundingTradingAccount;
  transferQuoteDetails: TransferQuote | null;
  /** Whether a newer quote is loading. */
  pending: boolean;
  /**
   * Switches the result to the error style. The explanation appears at the amount field, which
   * gets the same flag.
   */
  conversionNotPossible: boolean;
};

/** Conversion rate and the amount received. */
export function CurrencyConverter({
  sourceAccount: { currency: from },
  destinationAccount: { currency: to },
  transferQuoteDetails: quote,
  pending,
  conversionNotPossible,
}: Props) {
  const { lang, locale } = useLocale();
  const { isSmallOrLess } = useResponsive();
  // Five decimals keep small rates meaningful: 0.00673 would shrink to 0.01 with two.
  const rate = { locale, decimalPoint: 5 };
  const resultVariant = conversionNotPossible ? TextVariant.Error : TextVariant.Success;
  // A quote can be present while `pending` is true. It then stays readable at reduced opacity, and
  // `aria-busy` tells assistive technology that it is being updated. Both rates are read from the
  // quote instead of calculating one from the other: with 0.9 and 1.11111, the lines pair 1 USD
  // with 0.9 EUR and 1 EUR with 1.11111 USD. The interval is rounded down to whole seconds, so
  // 5500 ms would read as 5.
  return (
    <View style={styles.converter}>
      <View aria-busy={pending} style={[isSmallOrLess ? styles.stacked : styles.row, pending && styles.pending]}>
        <View style={styles.half}>
          <View style={styles.rateTitle}>
            <TooltipInPortal
              type={TooltipType.InfoDark}
              placement={TooltipPlacement.Bottom}
              content={lang(message('transfer.disclaimer.conversionRate'))}
            >
              <View testID="tooltipConversionContent" style={styles.title}>
                <Text size={TextSize.size14} weight={TextWeight.Medium}>
                  {lang(commonMessages.conversionRate)}
                </Text>
                <Icon name={IconName.Info} size={IconSize.Medium} />
              </View>
            </TooltipInPortal>
          </View>
          <Text testID="conversionRate" size={TextSize.size14}>
            {quote ? localiseDecimalSeparator(quote.multiply_rate, locale) : '-'}
          </Text>
          {quote && (
            <View>
              <Text size={TextSize.size12} variant={TextVariant.Secondary}>
                {`1 ${from} = ${format(quote.multiply_rate, to, rate)}`}
              </Text>
              <Text size={TextSize.size12} variant={TextVariant.Secondary}>
                {`1 ${to} = ${format(quote.divide_rate, from, rate)}`}
              </Text>
            </View>
          )}
        </View>
        <View style={[styles.half, !isSmallOrLess && styles.atEnd]}>
          <View style={styles.title}>
            <Text size={TextSize.size14} weight={TextWeight.Medium}>
              {lang(commonMessages.totalAmount)}
            </Text>
          </View>
          <Text size={TextSize.size14} variant={TextVariant.Secondary}>
            {quote
              ? `${format(quote.source_amount, from, { locale, decimalPoint: 2, showCurrencySign: true })} =`
              : '-'}
          </Text>
          {quote ? (
            <Text testID="TotalAmount" size={TextSize.size24} weight={TextWeight.Medium} variant={resultVariant}>
              {format(quote.destination_amount, to, { locale, decimalPoint: 4, showCurrencySign: true })}
            </Text>
          ) : (
            <Text testID="TotalAmountLoading" size={TextSize.size24} weight={TextWeight.Medium}>
              {`- ${to}`}
            </Text>
          )}
        </View>
      </View>
      <Text testID="refreshRateExplainer" size={TextSize.size12} variant={TextVariant.Secondary}>
        {lang(message('transfer.disclaimer.currencyConversion'), {
          interval: Math.floor(CURRENCY_CONVERSION_QUOTE_INTERVAL / 1000),
        })}
      </Text>
    </View>
  );
}

/**
 * `stacked` needs no direction, because React Native lays out children in a column by default. The
 * minimum height in `title` keeps the headings of both halves aligned, although only the first
 * contains an icon.
 */
const styles = StyleSheet.create({
  converter: { gap: 3 * GridBasis, marginTop: 2 * GridBasis },
  stacked: { gap: 2 * GridBasis },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  pending: { opacity: 0.6 },
  half: { gap: GridBasis },
  atEnd: { alignItems: 'flex-end' },
  rateTitle: { width: 250 },
  title: { flexDirection: 'row', alignItems: 'center', gap: GridBasis / 2, minHeight: 24 },
});
