import { StyleSheet, View } from 'react-native';
import {
  BannerIcon,
  BannerType,
  Divider,
  GridBasis,
  styled,
  Text,
  TextSize,
  TextTransform,
  TextVariant,
  TextWeight,
  useLocale,
} from '~/design-system';

export type InstrumentInfoHeaderProps = {
  instrumentName: string;
  assetClass: string;
  isMarketOpen: boolean;
  isPriceDelayed: boolean;
};

export function InstrumentInfoHeader({
  instrumentName,
  assetClass,
  isMarketOpen,
  isPriceDelayed,
}: InstrumentInfoHeaderProps) {
  const { lang } = useLocale();
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <View style={styles.name}>
          <Text role="heading" aria-level={2} size={TextSize.size18} weight={TextWeight.Bold} letterSpacing={1}>
            {instrumentName}
          </Text>
          <Text size={TextSize.size11} variant={TextVariant.Secondary} transform={TextTransform.Uppercase}>
            {assetClass}
          </Text>
        </View>
        <MarketStatusLabel $isOpen={isMarketOpen}>
          <Text
            size={TextSize.size12}
            weight={TextWeight.Bold}
            transform={TextTransform.Uppercase}
            variant={isMarketOpen ? TextVariant.SuccessOnSupport : TextVariant.ErrorOnSupport}
          >
            {lang(isMarketOpen ? 'open' : 'closed')}
          </Text>
        </MarketStatusLabel>
      </View>
      {isPriceDelayed && (
        <DelayedPriceText>
          <View style={styles.noticeIcon}>
            <BannerIcon bannerType={BannerType.Information} />
          </View>
          <Text size={TextSize.size12} style={styles.notice}>
            {lang('demo_prices_shared_cfd_delayed_message')}
          </Text>
        </DelayedPriceText>
      )}
      <Divider />
    </View>
  );
}

export const MarketStatusLabel = styled.View<{ $isOpen: boolean }>`
  padding: 8px 12px;
  border-radius: 4px;
  background-color: ${({ theme: { colors }, $isOpen }) =>
    $isOpen ? colors.backgroundSuccessSupport : colors.backgroundErrorSupport};
`;

/** Row for the notice about delayed prices. It is 30 px high, unless the message wraps in a narrow sheet. */
export const DelayedPriceText = styled.View`
  flex-direction: row;
  align-items: center;
  width: 100%;
  padding: 3px 8px 3px 0;
  border-radius: 10px;
  background-color: ${({ theme }) => theme.colors.backgroundSecondary};
`;

const styles = StyleSheet.create({
  header: { gap: GridBasis },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: GridBasis },
  name: { flexShrink: 1 },
  notice: { flexShrink: 1 },
  // The icon is taller than a line of text. The negative margin keeps it from stretching the row.
  noticeIcon: { marginVertical: -GridBasis },
});
