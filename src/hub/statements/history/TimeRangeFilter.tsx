import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, InputSize } from '~/design-system/hub';
import { now } from '~/platform/clock';
import { hubMessages } from '../../translations';
import { DatePicker } from '../DatePicker';
import { endOfDay } from './timeRange';

const earliest = new Date(2000, 0, 1);

type Props = {
  startDate: Date;
  endDate: Date;
  /** Both get the moment that counts: the first of the day, or its last second. */
  onStartDateChange: (date: Date) => void;
  onEndDateChange: (date: Date) => void;
  disabled: boolean;
};

/** The first and the last day. */
export function TimeRangeFilter({ startDate, endDate, onStartDateChange, onEndDateChange, disabled }: Props) {
  const [today] = useState(() => endOfDay(new Date(now())));
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <DatePicker
          label={hubMessages.action.startDate}
          size={InputSize.Medium}
          value={startDate}
          onChange={onStartDateChange}
          min={earliest}
          max={endDate}
          disabled={disabled}
        />
      </View>
      <View style={styles.half}>
        <DatePicker
          label={hubMessages.action.endDate}
          size={InputSize.Medium}
          value={endDate}
          onChange={(day) => onEndDateChange(endOfDay(day))}
          min={startDate}
          max={today}
          disabled={disabled}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 2 * GridBasis },
  // A whole date and its button.
  half: { flexGrow: 1, flexBasis: 140 },
});
