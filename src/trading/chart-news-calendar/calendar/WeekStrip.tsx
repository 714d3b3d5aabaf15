/*
 * Shows one week as a radio group and writes selections from presses, swipes and arrow keys to the
 * calendar context. The week is derived from the context's date on render, so a date changed
 * elsewhere moves the strip too. Local state only covers the slide-in direction and whether focus
 * follows the selection.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useTheme } from '~/design-system';
import { CalendarChangeSource, useCalendarDate } from './CalendarContext';
import { addDays, getToday, getWeekDates } from './calendarDates';
import { EconomicCalendarDay } from './EconomicCalendarDay';

/** Minimum swipe distance for changing the week, in pixels. */
const MIN_SWIPE_DISTANCE = 50;
/** Distance over which a new week slides in, in pixels. */
const SLIDE_IN_OFFSET = 60;

const arrowKeySteps: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1 };

/**
 * Shows the selected date's week. Swiping selects the same weekday in the previous or next week, and the arrow keys
 * select the previous or next day.
 */
export function WeekStrip({ firstDay }: { firstDay: number }) {
  const { date, setDate } = useCalendarDate();
  const { fadeDuration } = useTheme().animations;
  const selected = useRef<View>(null);
  const [isKeyboardSelection, setIsKeyboardSelection] = useState(false);
  // Effects run after the commit, so the ref already points to the newly selected day. The flag
  // stays set until a day is pressed.
  useEffect(() => {
    if (isKeyboardSelection) selected.current?.focus();
  }, [isKeyboardSelection, date]);

  const week = getWeekDates(date, firstDay);
  const first = week[0] ?? '';
  // Later weeks slide in from the right, earlier weeks from the left.
  const [slide, setSlide] = useState({ first, from: 0 });
  // Updating state during render makes React render again before it paints, so the new week
  // appears with the right direction. ISO dates sort correctly as strings: 2024-05-06 after
  // 2024-04-29 gives an offset of 60. The changed `key` below remounts the row, which replays the
  // animation.
  if (slide.first !== first) setSlide({ first, from: first > slide.first ? SLIDE_IN_OFFSET : -SLIDE_IN_OFFSET });

  const moveBy = (days: number, source: CalendarChangeSource) => setDate(addDays(date, days), source);
  // Vertical movement of 15 pixels cancels the gesture, which leaves vertical scrolling to the
  // surrounding screen.
  const swipe = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-15, 15])
    .failOffsetY([-15, 15])
    .onEnd(({ translationX }) => {
      // Dragging by -80 pixels moves 7 days ahead, while a drag of 40 pixels changes nothing.
      if (Math.abs(translationX) > MIN_SWIPE_DISTANCE)
        moveBy(translationX < 0 ? 7 : -7, CalendarChangeSource.WeekSwipe);
    });
  const onKeyDown = (event: { key: string; preventDefault: () => void }) => {
    const step = arrowKeySteps[event.key];
    // Other keys have no step and keep their default behavior.
    if (!step) return;
    event.preventDefault();
    setIsKeyboardSelection(true);
    moveBy(step, CalendarChangeSource.DayPress);
  };
  const selectDay = (day: string) => {
    setIsKeyboardSelection(false);
    setDate(day, CalendarChangeSource.DayPress);
  };
  const today = getToday();
  return (
    <GestureDetector gesture={swipe}>
      <View style={styles.strip}>
        <Animated.View
          key={first}
          role="radiogroup"
          {...({ onKeyDown } as ViewProps)}
          style={[
            styles.week,
            {
              animationName: { from: { opacity: 0, transform: [{ translateX: slide.from }] } },
              animationDuration: slide.from === 0 ? 0 : fadeDuration,
            },
          ]}
        >
          {week.map((day) => (
            <EconomicCalendarDay
              key={day}
              ref={day === date ? selected : undefined}
              date={day}
              isSelected={day === date}
              today={today}
              onPress={selectDay}
            />
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  strip: { height: 72, overflow: 'hidden' },
  week: { flexDirection: 'row', justifyContent: 'space-around', gap: 2, paddingTop: 8, paddingBottom: 8 },
});
