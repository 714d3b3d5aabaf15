/*
 * Shows a holding with its current value and result, plus its take profit and stop loss if either
 * is set. Value, result text and result colour are each derived from `holdingValues` and handed to
 * `LiveText`, while the other texts are formatted during render. Missing amounts appear as a dash.
 */
import { View } from 'react-native';
import {
  DEFAULT_CURRENCY_DECIMALS,
  formatCurrencyNumber,
  Text,
  TextSize,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { getCurrencyParameters } from '../../data/formatting/amounts';
import { derive, type MaybeLive } from '../../screen-kit/live/LiveValue';
import { LiveText } from '../../screen-kit/live/LiveText';
import { PressableCard } from '../summary-card/PressableCard';
import { CardRow, CardSecondaryText, CardTitle } from '../summary-card/cardParts';

/** A holding's value and profit, in the account currency. Unknown values are undefined. */
export type HoldingValues = { value?: number; profitLoss?: number; profitLossPercentage?: number };

type Props = {
  instrumentName: string;
  quantity: number;
  /** Number of decimal places for the quantity. */
  precision: number;
  /**
   * Either plain values or a live value. Read it through `derive`, not directly, so that both
   * forms work.
   */
  holdingValues: MaybeLive<HoldingValues>;
  currencyCode?: string;
  takeProfit?: number | null;
  stopLoss?: number | null;
  onTradePress: () => void;
  /** Whether the holding's actions are visible below the card. */
  isExpanded?: boolean;
};

/** Card for a cryptocurrency held in a spot account. */
export function HoldingSummary({
  instrumentName,
  quantity,
  precision,
  holdingValues,
  currencyCode,
  ...holding
}: Props) {
  const { lang, num, locale } = useLocale();
  const { colors } = useTheme();
  const { takeProfit, stopLoss } = holding;
  const formatMoney = (amount: number) => formatCurrencyNumber(amount, getCurrencyParameters(locale, currencyCode));
  // Compares with undefined instead of testing for falsy values, so a holding worth 0 is shown as
  // an amount and not as a dash.
  const value = derive([holdingValues], (values) => (values.value === undefined ? '-' : formatMoney(values.value)));
  // The sign comes from `profitLoss` alone, and both numbers are made absolute so that it isn't
  // repeated. For example, -12.5 with -3.2 gives a minus sign, a space, 12.5 as money, a slash and
  // 3.2 as a percentage. A profit of 0 gets a plus sign, and a missing percentage counts as 0.
  const result = derive([holdingValues], ({ profitLoss, profitLossPercentage = 0 }) => {
    if (profitLoss === undefined) return '-';
    const percentage = num(Math.abs(profitLossPercentage), DEFAULT_CURRENCY_DECIMALS);
    return `${profitLoss < 0 ? '-' : '+'} ${formatMoney(Math.abs(profitLoss))}/${percentage}%`;
  });
  const resultColor = derive([holdingValues], ({ profitLoss = 0 }) =>
    profitLoss < 0 ? colors.fontError : colors.fontSuccess,
  );
  // Treats 0 like a missing level, as do the conditions for the block below and for `isLast`. If
  // only one level is set, both lines appear and the other one shows a dash.
  const formatLevel = (price?: number | null) => (price ? num(price, DEFAULT_CURRENCY_DECIMALS) : '-');
  return (
    <PressableCard onPress={holding.onTradePress} isExpanded={holding.isExpanded}>
      <CardRow
        start={<CardTitle>{instrumentName}</CardTitle>}
        end={<LiveText text={value} size={TextSize.size15} weight={TextWeight.Bold} />}
      />
      <CardRow
        start={<Text size={TextSize.size14}>{num(quantity, precision, false, true)}</Text>}
        end={<LiveText text={result} color={resultColor} size={TextSize.size14} />}
        isLast={!takeProfit && !stopLoss}
      />
      {Boolean(takeProfit || stopLoss) && (
        <View testID="RiskManagementContainer">
          <CardSecondaryText>{`${lang('take_profit')}: ${formatLevel(takeProfit)}`}</CardSecondaryText>
          <CardSecondaryText>{`${lang('stop_loss')}: ${formatLevel(stopLoss)}`}</CardSecondaryText>
        </View>
      )}
    </PressableCard>
  );
}
