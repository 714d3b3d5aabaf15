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
import { derive, type Live } from '../../screen-kit/live/Figure';
import { LiveText } from '../../screen-kit/live/LiveText';
import { CardButton } from '../summary-card/CardButton';
import { Detail, Line, Title } from '../summary-card/lines';

/** What a holding is worth and has made, in the account's currency. What isn't known is missing. */
export type HoldingFigures = { value?: number; profitLoss?: number; profitLossPercentage?: number };

type Props = {
  instrumentName: string;
  quantity: number;
  /** Decimals of the quantity. */
  precision: number;
  figures: Live<HoldingFigures>;
  currencyCode?: string;
  takeProfit?: number | null;
  stopLoss?: number | null;
  onTradePress: () => void;
  /** The holding's actions show below the card. */
  isExpanded?: boolean;
};

/** Coins that a spot account holds. */
export function HoldingSummary({ instrumentName, quantity, precision, figures, currencyCode, ...holding }: Props) {
  const { lang, num, locale } = useLocale();
  const { colors } = useTheme();
  const { takeProfit, stopLoss } = holding;
  const money = (amount: number) => formatCurrencyNumber(amount, getCurrencyParameters(locale, currencyCode));
  const value = derive([figures], (present) => (present.value === undefined ? '-' : money(present.value)));
  const result = derive([figures], ({ profitLoss, profitLossPercentage = 0 }) => {
    if (profitLoss === undefined) return '-';
    const percentage = num(Math.abs(profitLossPercentage), DEFAULT_CURRENCY_DECIMALS);
    return `${profitLoss < 0 ? '-' : '+'} ${money(Math.abs(profitLoss))}/${percentage}%`;
  });
  const ink = derive([figures], ({ profitLoss = 0 }) => (profitLoss < 0 ? colors.fontError : colors.fontSuccess));
  const level = (price?: number | null) => (price ? num(price, DEFAULT_CURRENCY_DECIMALS) : '-');
  return (
    <CardButton onPress={holding.onTradePress} isExpanded={holding.isExpanded}>
      <Line
        start={<Title>{instrumentName}</Title>}
        end={<LiveText text={value} size={TextSize.size15} weight={TextWeight.Bold} />}
      />
      <Line
        start={<Text size={TextSize.size14}>{num(quantity, precision, false, true)}</Text>}
        end={<LiveText text={result} color={ink} size={TextSize.size14} />}
        isLast={!takeProfit && !stopLoss}
      />
      {Boolean(takeProfit || stopLoss) && (
        <View testID="RiskManagementContainer">
          <Detail>{`${lang('take_profit')}: ${level(takeProfit)}`}</Detail>
          <Detail>{`${lang('stop_loss')}: ${level(stopLoss)}`}</Detail>
        </View>
      )}
    </CardButton>
  );
}
