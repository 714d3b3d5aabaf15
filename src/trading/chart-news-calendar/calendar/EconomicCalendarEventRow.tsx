/*
 * Renders one event as a row with importance squares, time, flag and title, and optionally its
 * figures below the title. A press either goes to the caller's `onPress` or toggles the row's own
 * open state. The `extended` prop opens the row regardless of that state, so a list can show the
 * figures of all its rows at once.
 */
import { memo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text, TextSize, TextVariant, TextWeight, useLocale, useTheme } from '~/design-system';
import { getImageProps } from '~/platform/getImageProps';
import { InstrumentIcon } from '../../components/instrument/InstrumentIcon';
import { type EconomicCalendarItem } from './EconomicCalendarItem';

/**
 * The figures and the importance are optional, so a caller that lacks them can still use the row.
 */
type Props = Partial<Pick<EconomicCalendarItem, 'impactLevels' | 'actual' | 'forecast' | 'previous'>> &
  Pick<EconomicCalendarItem, 'time' | 'title' | 'countryCode' | 'iconUrl'> & {
    /** Whether the event's values are always visible. */
    extended?: boolean;
    /** If omitted, pressing the row expands it. */
    onPress?: () => void;
  };

/** Economic event row. Pressing it shows the actual, forecast and previous values. */
export const EconomicCalendarEventRow = memo(function EconomicCalendarEventRow(props: Props) {
  const { time, title, countryCode, iconUrl, impactLevels, actual, forecast, previous, extended = false } = props;
  const { lang } = useLocale();
  const { backgroundPrimary, interactiveSecondary } = useTheme().colors;
  const [isOpen, setIsOpen] = useState(false);
  // Drops only null and undefined. The "-" that `transformCalendarResponse` fills in for a missing
  // figure is kept, so events built there show all three columns.
  const values = [
    { label: lang('economic_calendar_actual'), value: actual },
    { label: lang('economic_calendar_forecast'), value: forecast },
    { label: lang('economic_calendar_previous'), value: previous },
  ].filter(({ value }) => value != null);
  // A row without figures never counts as expanded, so no empty block appears and screen readers
  // aren't told that it is open. With `extended` set, a press can't collapse the row.
  const isExpanded = (extended || isOpen) && values.length > 0;
  // `aria-expanded` is left out if the caller handles the press, because the press then doesn't
  // expand anything. Levels that don't have exactly three entries are replaced by three unlit
  // squares. The flag's box is rendered even without an icon, which keeps the titles aligned, and
  // `!!` keeps an empty URL from being rendered as bare text inside a `View`.
  return (
    <Pressable
      role="button"
      aria-expanded={props.onPress ? undefined : isExpanded}
      onPress={props.onPress ?? (() => setIsOpen(!isOpen))}
      style={[styles.row, { backgroundColor: backgroundPrimary, borderBottomColor: interactiveSecondary }]}
    >
      <ImpactIndicator levels={impactLevels?.length === 3 ? impactLevels : [false, false, false]} />
      <Text size={TextSize.size14} numberOfLines={1} style={styles.time}>
        {time}
      </Text>
      <View style={styles.flag}>
        {!!iconUrl && <InstrumentIcon icons={[iconUrl]} symbol={countryCode} size={20} />}
      </View>
      <View style={styles.content}>
        <Text size={TextSize.size14} weight={TextWeight.Bold} numberOfLines={3}>
          {title}
        </Text>
        {isExpanded && (
          <View style={styles.values}>
            {values.map(({ label, value }) => (
              <View key={label} style={styles.labelledValue}>
                <Text size={TextSize.size12} variant={TextVariant.Secondary}>
                  {label}
                </Text>
                <Text size={TextSize.size12}>{value}</Text>
              </View>
            ))}
          </View>
        )}
      </View>
    </Pressable>
  );
});

/**
 * Colour alone would not reach screen readers, so the squares are described together as one image
 * with the number of lit ones.
 */
function ImpactIndicator({ levels }: { levels: readonly boolean[] }) {
  const { interactivePrimary, interactiveSecondary } = useTheme().colors;
  const { lang } = useLocale();
  // For example, [true, true, false] gives 2, which is the number read out after the priority
  // label.
  const count = levels.filter(Boolean).length;
  return (
    <View {...getImageProps(`${lang('calendar_priority')}: ${count}`)} style={styles.impact}>
      {levels.map((isLit, index) => (
        <View
          key={index}
          testID={isLit ? 'impact-lit' : 'impact-unlit'}
          style={[styles.square, { backgroundColor: isLit ? interactivePrimary : interactiveSecondary }]}
        />
      ))}
    </View>
  );
}

/**
 * `time` has a minimum width so that the titles start at the same position in each row. `content`
 * may shrink below its natural width, so that a long title wraps instead of widening the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    paddingTop: 16,
    paddingBottom: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
  },
  impact: { width: 30, height: 20, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  square: { width: 8, height: 8, borderRadius: 1 },
  time: { minWidth: 44 },
  flag: { width: 20, height: 20, borderRadius: 10, overflow: 'hidden' },
  content: { flex: 1, minWidth: 0, gap: 10 },
  values: { flexDirection: 'row', justifyContent: 'space-between' },
  labelledValue: { gap: 4 },
});
