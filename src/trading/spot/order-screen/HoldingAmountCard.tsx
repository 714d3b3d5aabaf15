import { StyleSheet, View } from 'react-native';
import {
  Badge,
  formatCurrencyNumber,
  getShadowCss,
  GridBasis,
  Text,
  TextSize,
  TextWeight,
  Theme,
  useLocale,
  useTheme,
} from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { multiplyDecimals } from '../../data/calculations/decimal';
import { DEFAULT_CRYPTO_PRECISION } from '../../data/calculations/orderUtilities';
import { getCurrencyParameters, mapToCurrencyCode } from '../../data/formatting/amounts';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { usePortfolioPositionByInstrumentQuery } from '../../data/portfolio/useOpenPositions';
import { useHomeConversion, usePriceAsk } from '../../data/prices/usePrices';
import { getHomeConversion } from '../../data/calculations/getHomeConversion';

type Props = { instrument: Pick<InstrumentDetails, 'id' | 'name' | 'profitCurrency'> };

/** Shows how much of a coin the account holds, and its value. Renders nothing until the price is known. */
export function HoldingAmountCard({ instrument: { id, name, profitCurrency } }: Props) {
  const { currency } = useAccount();
  const { data: position } = usePortfolioPositionByInstrumentQuery(id);
  const ask = usePriceAsk(id);
  const conversion = getHomeConversion(useHomeConversion(id), profitCurrency, currency);
  if (!position || !conversion || !ask) return null;
  const quantity = position.data?.long?.quantity ?? 0;
  return (
    <AmountCard name={name} quantity={quantity} value={multiplyDecimals(quantity, ask, conversion.offerGain || 0)} />
  );
}

/** Card with the quantity and value of a coin. Works with data from the gateway and the GraphQL service. */
export function AmountCard({ name, quantity, value }: { name: string; quantity: number; value: number }) {
  const { lang, num, locale } = useLocale();
  const { type, colors } = useTheme();
  const { currency } = useAccount();
  const themeStyle =
    type === Theme.Dark
      ? { backgroundColor: colors.backgroundSecondary, borderWidth: 1, borderColor: colors.backgroundTertiary }
      : { backgroundColor: colors.backgroundPrimary };
  return (
    <View style={styles.container}>
      <View style={styles.label}>
        <Badge label={lang('holdings').toUpperCase()} />
      </View>
      <View style={[styles.card, themeStyle, getShadowCss({ ...shadow, color: colors.shadow })]}>
        <Text size={TextSize.size16} weight={TextWeight.Bold}>
          {`${num(quantity, DEFAULT_CRYPTO_PRECISION)} ${name}`}
        </Text>
        <Text size={TextSize.size16} weight={TextWeight.Bold}>
          {formatCurrencyNumber(value, getCurrencyParameters(locale, mapToCurrencyCode(currency)))}
        </Text>
      </View>
    </View>
  );
}

const shadow = { offsetX: 0, offsetY: 2, radius: 4, opacity: 0.25, elevation: 5 };

const styles = StyleSheet.create({
  container: { marginBottom: GridBasis },
  label: { position: 'absolute', left: 8, top: 0, zIndex: 1 },
  card: {
    marginTop: 10,
    paddingTop: 5 * 4,
    paddingBottom: 3 * 4,
    paddingHorizontal: 3 * 4,
    borderRadius: 4,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: 4,
  },
});
