/*
 * Renders an instrument's icon, its two names on one line and its live daily change below them.
 * The names and icons come in as props, while the change is read by id in a small child component.
 * Nothing here subscribes to prices; the overview screen and the ranked list screens do that for
 * the ids they show.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system';
import { InstrumentIcon } from '../../components/instrument/InstrumentIcon';
import { usePriceDailyChanges } from '../../data/prices/usePrices';
import { formatDailyChange } from './formatPriceChange';

export const PREVIEW_ICON_SIZE = 28;

type Props = {
  id: string;
  icons: string[];
  name: string;
  displayName: string;
  /**
   * Falls back to 28 when omitted, as on the overview cards; rows of the full lists pass 32.
   */
  iconSize?: number;
};

export function SentimentInstrumentPreview({ id, icons, name, displayName, iconSize = PREVIEW_ICON_SIZE }: Props) {
  return (
    <View style={styles.row}>
      <View style={styles.icon}>
        <InstrumentIcon icons={icons} symbol={name} size={iconSize} />
      </View>
      <View style={styles.column}>
        <View style={styles.line}>
          <Text size={TextSize.size14} weight={TextWeight.SemiBold} numberOfLines={1}>
            {name}
          </Text>
          <Text size={TextSize.size13} variant={TextVariant.Secondary} numberOfLines={1} style={styles.name}>
            • {displayName}
          </Text>
        </View>
        <DailyChange id={id} />
      </View>
    </View>
  );
}

/** Separate component, so that price updates don't re-render the whole row. */
function DailyChange({ id }: { id: string }) {
  // There may be no price entry for this id yet, and the optional chaining sends that case to the
  // placeholder below.
  const change = usePriceDailyChanges(id)?.change;
  const secondaryTextProps = { size: TextSize.size12, variant: TextVariant.Secondary };
  // The space preserves the line height.
  if (!change) return <Text {...secondaryTextProps}> </Text>;
  // Both figures come back as strings that already carry their sign, so only the units are added
  // below: -12.4 pips and -0.113 percent with movement DOWN read "–12 PIPS –0.11%".
  const { pips, percentage, variant } = formatDailyChange(change);
  const valueProps = { size: TextSize.size12, variant };
  return (
    <Text {...secondaryTextProps}>
      <Text {...valueProps}>{pips}</Text> PIPS <Text {...valueProps}>{percentage}</Text>%
    </Text>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 1.5 * GridBasis },
  // Wide enough for the icon of a currency pair, which is wider than other icons.
  icon: { width: 32, alignItems: 'center' },
  column: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flex: 1 },
});
