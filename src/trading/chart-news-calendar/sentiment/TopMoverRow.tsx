/*
 * Shows a top mover's icon, names, asset type and percentage change in one row. It has no press
 * handling of its own, so the overview card and the full list can each wrap it in their own
 * pressable. The change comes from the mover passed in, not from live prices.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system';
import { InstrumentIcon } from '../../components/instrument/InstrumentIcon';
import { AssetTypeBadge } from './AssetTypeBadge';
import { formatMoverChange } from './formatPriceChange';
import { type TopMover } from './sentimentLists';

export function TopMoverRow({ mover, iconSize }: { mover: TopMover & { icons: string[] }; iconSize: number }) {
  // The text includes sign and percent sign, and the colour variant matches it: -3.87 gives
  // "–3.87%" in the error variant.
  const { text, variant } = formatMoverChange(mover.changePercent);
  const bold = { size: TextSize.size14, weight: TextWeight.SemiBold, numberOfLines: 1 };
  return (
    <View style={styles.row}>
      <View style={styles.icon}>
        <InstrumentIcon icons={mover.icons} symbol={mover.name} size={iconSize} />
      </View>
      <View style={styles.column}>
        <View style={styles.line}>
          <Text {...bold}>{mover.name}</Text>
          <Text {...bold} variant={TextVariant.Secondary} style={styles.name}>
            • {mover.displayName}
          </Text>
        </View>
        <AssetTypeBadge assetType={mover.assetType} />
      </View>
      <Text {...bold} variant={variant}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 1.5 * GridBasis },
  // Wide enough for the icon of a currency pair, which is wider than other icons.
  icon: { width: 32, alignItems: 'center' },
  column: { flex: 1, gap: 0.5 * GridBasis },
  line: { flexDirection: 'row', gap: 4 },
  name: { flex: 1 },
});
