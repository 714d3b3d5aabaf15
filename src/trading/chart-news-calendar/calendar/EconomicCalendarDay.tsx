/*
 * Draws one day of the calendar as a radio button with the day of the month above the weekday. It
 * holds no state: the parent says which day is selected and what today is, and a press hands the
 * date back through `onPress`.
 */
import { memo, type Ref } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import { Text, TextSize, TextWeight, useTheme } from '~/design-system';
import { getWeekDay } from './calendarDates';

type Props = {
  /** Formatted as "yyyy-MM-dd". */
  date: string;
  isSelected: boolean;
  /**
   * Must have the same "yyyy-MM-dd" format as `date`, because the two are compared as strings.
   */
  today: string;
  onPress: (date: string) => void;
  ref?: Ref<View>;
};

export const EconomicCalendarDay = memo(function EconomicCalendarDay({ date, isSelected, today, onPress, ref }: Props) {
  const { colors } = useTheme();
  const isToday = date === today;
  // Used for the weekday, and also for the number if the day is selected or past. Numbers of today
  // and later days use the primary font colour instead.
  const textColor = isSelected ? colors.fontLightInversed : colors.fontSecondary;
  // Today keeps a coloured border when another day is selected. Other unselected days get a border
  // in their background colour, so the border width, and with it the layout, stays the same.
  const dayColors = {
    backgroundColor: isSelected ? colors.interactivePrimary : colors.backgroundSecondary,
    borderColor: isToday || isSelected ? colors.interactivePrimary : colors.backgroundSecondary,
  };
  // `date < today` finds past days because strings in this format sort by date. `Number` drops the
  // leading zero: "07" is shown as 7.
  return (
    <Pressable
      ref={ref}
      role="radio"
      aria-checked={isSelected}
      aria-label={`${getWeekDay(date)} ${date}`}
      // The Tab key focuses only the selected day. The arrow keys select the other days.
      tabIndex={isSelected ? 0 : -1}
      onPress={() => onPress(date)}
      style={[styles.day, dayColors]}
    >
      <Text
        allowFontScaling={false}
        numberOfLines={1}
        size={TextSize.size16}
        weight={TextWeight.SemiBold}
        style={{ color: isSelected || date < today ? textColor : colors.fontPrimary }}
      >
        {Number(date.slice(8))}
      </Text>
      <Text allowFontScaling={false} numberOfLines={1} size={TextSize.size12} style={{ color: textColor }}>
        {getWeekDay(date)}
      </Text>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  // The seven days shrink to fit a narrow window.
  day: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0,
    maxWidth: 48,
    height: 48,
    padding: 2,
    borderWidth: 2,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
