/*
 * Renders a month heading between two arrows. The month comes from the caller or from the shared
 * calendar context, and each arrow writes its result back to that context, so this component keeps
 * no state of its own.
 */
import { Pressable, StyleSheet, Text as PlainText, View } from 'react-native';
import { GridBasis, Text, TextSize, TextWeight, useTheme } from '~/design-system';
import { CalendarChangeSource, useCalendarDate } from './CalendarContext';
import { getMonth, getNextMonth, getPrevMonth } from './calendarDates';

/** Shows the selected date's month. The arrows select the first day of the previous or next month. */
export function MonthSelector({ visibleDate }: { visibleDate?: string }) {
  const { date: selected, setDate } = useCalendarDate();
  // The passed date wins over the selection, so the arrows step from the month on display. With
  // 2024-03-10 visible and 2024-01-31 selected, the next arrow selects 2024-04-01.
  const date = visibleDate ?? selected;
  // `getMonth` returns an empty string for a malformed date. Rendering nothing keeps the arrows
  // from selecting the empty string that the month helpers return in that case.
  if (!getMonth(date)) return null;
  const goToMonth = (month: string) => setDate(month, CalendarChangeSource.WeekArrowPress);
  return (
    <View style={styles.line} testID="economic-calendar-month-selector">
      <Arrow label="Previous month" glyph="‹" onPress={() => goToMonth(getPrevMonth(date))} />
      <Text role="heading" aria-level={2} size={TextSize.size18} weight={TextWeight.Bold}>
        {getMonth(date)}
      </Text>
      <Arrow label="Next month" glyph="›" onPress={() => goToMonth(getNextMonth(date))} />
    </View>
  );
}

function Arrow({ label, glyph, onPress }: { label: string; glyph: string; onPress: () => void }) {
  const { fontPrimary } = useTheme().colors;
  return (
    <Pressable role="button" aria-label={label} hitSlop={GridBasis} onPress={onPress} style={styles.arrow}>
      <PlainText maxFontSizeMultiplier={1.3} style={[styles.glyph, { color: fontPrimary }]}>
        {glyph}
      </PlainText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: {
    minHeight: 32,
    marginVertical: 4,
    marginBottom: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  arrow: { width: 32, height: 32, borderRadius: 3, alignItems: 'center', justifyContent: 'center' },
  glyph: { fontSize: 20, lineHeight: 24 },
});
