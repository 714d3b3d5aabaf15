/*
 * Renders a button that moves the calendar's selected date back to today through the shared
 * calendar context.
 */
import { Button, ButtonSize, ButtonType, Theme, useLocale, useTheme } from '~/design-system';
import { CalendarChangeSource, useCalendarDate } from './CalendarContext';
import { getToday } from './calendarDates';

const BACK_TO_TODAY_BORDER_RADIUS = 40;

export function BackToTodayButton() {
  const { lang } = useLocale();
  const { colors, type } = useTheme();
  // The date belongs to the nearest `CalendarContext`. Without one, the context's default
  // `setDate` does nothing, so a press has no effect.
  const { setDate } = useCalendarDate();
  return (
    <Button
      // The button's background is light in both themes, so its title must always be dark.
      type={type === Theme.Dark ? ButtonType.Primary : ButtonType.Bordered}
      size={ButtonSize.Medium}
      title={lang('economic_calendar_back')}
      backgroundColor={colors.backgroundInfoSupport}
      borderRadius={BACK_TO_TODAY_BORDER_RADIUS}
      stretch={false}
      onPress={() => setDate(getToday(), CalendarChangeSource.TodayPress)}
      testID="economic-calendar-back-to-today"
    />
  );
}
