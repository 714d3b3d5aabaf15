/*
 * Shows two date pickers for the first and last day of a range and reports changes to the parent,
 * which owns the range. Each picker is bounded by the other's value, so that the start doesn't
 * come after the end.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis, InputSize } from '~/design-system/hub';
import { formatLocalDay } from '~/platform/localDay';
import { useCurrentQuarterHour } from '~/platform/useCurrentQuarterHour';
import { hubMessages } from '../../translations';
import { DatePicker } from '../DatePicker';
import { type DayRange } from './dayRange';

type Props = {
  days: DayRange;
  /**
   * Receives only the days that the user has fixed. A new start date comes alone, while a new end
   * date comes with the current start date.
   */
  onChange: (days: Partial<DayRange>) => void;
  disabled: boolean;
};

export function TimeRangeFilter({ days: { first, last }, onChange, disabled }: Props) {
  // Latest day allowed as the end date, in local time and in the same text format as the range.
  const today = formatLocalDay(new Date(useCurrentQuarterHour()));
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <DatePicker
          label={hubMessages.action.startDate}
          size={InputSize.Medium}
          value={first}
          onChange={(day) => onChange({ first: day })}
          min="2000-01-01"
          max={last}
          disabled={disabled}
        />
      </View>
      <View style={styles.half}>
        <DatePicker
          label={hubMessages.action.endDate}
          size={InputSize.Medium}
          value={last}
          // Also sets the start date. Otherwise it would move with the default range at midnight.
          onChange={(day) => onChange({ first, last: day })}
          min={first}
          max={today}
          disabled={disabled}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 2 * GridBasis },
  // Minimum width for a full date and the calendar button.
  half: { flexGrow: 1, flexBasis: 140 },
});
