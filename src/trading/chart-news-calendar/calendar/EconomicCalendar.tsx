/*
 * Shows one day of economic events at a time and owns the selected date. The week strip, the month
 * selector and the floating button change that date through `CalendarContext`, which updates the
 * local state and then tells the parent through `onDayChange`. The importance filter, the extended
 * mode and the visibility of the two sheets live in `economicCalendarStore$`, so the header can
 * change them without props. On each render the items are turned into sections, filtered, and
 * narrowed to the selected day, and the result decides between list, empty state and error.
 */
import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useStore } from 'zustand';
import {
  CalendarNoEventsIcon,
  ContentBehindOverlay,
  ContentColumn,
  GridBasis,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { useLoader } from '../../data/loader/loaders';
import { ListLoadError } from '../../markets/lists/ListLoadError';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { Loader } from '../../screen-kit/header/Loader';
import { BackToTodayButton } from './BackToTodayButton';
import { CalendarContext } from './CalendarContext';
import { EconomicCalendarFilterSheet, TradingCalendarInfoSheet } from './calendarSheets';
import { getToday, getTodayUTC } from './calendarDates';
import { EconomicCalendarEventRow } from './EconomicCalendarEventRow';
import { EconomicCalendarHeader } from './EconomicCalendarHeader';
import { type EconomicCalendarItem, type EconomicCalendarItems } from './EconomicCalendarItem';
import { economicCalendarStore$ } from './economicCalendarStore';
import { getFirstDayOfWeekFromLocale } from './getFirstDayOfWeekFromLocale';
import { MonthSelector } from './MonthSelector';
import { filterSectionsByImportance, itemsToSections } from './calendarSections';
import { WeekStrip } from './WeekStrip';

/** Scroll offset at which the shadow above the list is fully visible, in pixels. */
const FULL_SHADOW_SCROLL_OFFSET = 80;
/** Space below the list, so that the floating button doesn't cover the last row or the retry button. */
const FLOATING_BUTTON_SPACE = 72;

type Props = {
  /** Events by UTC date. */
  items: EconomicCalendarItems;
  /**
   * While this is true, the empty state and the error are held back. Events that are already there
   * stay visible together with the loader.
   */
  isLoading?: boolean;
  /**
   * Called when the user presses the retry button. Only set this if the selected day couldn't be loaded, because an
   * empty day then shows an error.
   */
  onRetry?: () => void;
  /** Defaults to today in UTC. Later changes are ignored. */
  initialDate?: string;
  /**
   * Called for each date set through the calendar context, even if it equals the current one. The
   * initial date is not reported, so the parent must already know which day to load first.
   */
  onDayChange?: (date: string) => void;
  /** If omitted, pressing an event expands its row. */
  onEventSelect?: (item: EconomicCalendarItem, date: string) => void;
};

/** Week strip with the selected day's events below. */
export function EconomicCalendar({
  items,
  isLoading = false,
  onRetry,
  initialDate,
  onDayChange,
  onEventSelect,
}: Props) {
  const { locale } = useLocale();
  const { backgroundPrimary, interactiveSecondary } = useTheme().colors;
  const { bottom } = useSafeArea();
  const settings = useStore(economicCalendarStore$);
  // The initialiser runs on the first render only, which is why a later `initialDate` has no
  // effect. From then on only the context's `setDate` changes the date.
  const [date, setDate] = useState(() => initialDate ?? getTodayUTC());
  useLoader(isLoading);

  // Filtering happens before the day is looked up, so everything below, including the check for an
  // empty day, sees only events that passed the filter.
  const sections = filterSectionsByImportance(itemsToSections(items), settings.importanceFilter);
  // A day without a section becomes an empty array, so it is handled like a section with no rows.
  // With no events, the area below the strip shows the loader while loading, otherwise the error
  // if `onRetry` is set, otherwise the empty state.
  const events = sections.find(({ title }) => title === date)?.data ?? [];
  // Controls both the floating button and the space kept free for it. With a bottom inset of 34,
  // the list's padding is 72 + 34 = 106 on another day, but just 34 when today is selected.
  const isOtherDay = date !== getToday();

  // Null while the day has no events, because the list is not mounted then. The list is keyed by
  // date, so choosing another day mounts a new list that starts at the top.
  const list = useRef<FlatList>(null);
  const { extended } = settings;
  // Remembers the mode of the last effect run, so that mounting the calendar doesn't trigger a
  // scroll.
  const previousExtended = useRef(extended);
  // Switching the mode shows or hides the values in the rows and so changes their heights. The old
  // offset would then point at different events, so the list returns to the top.
  useEffect(() => {
    if (previousExtended.current !== extended) list.current?.scrollToOffset({ offset: 0 });
    previousExtended.current = extended;
  }, [extended]);

  // The scroll handler writes the offset divided by 80, capped at 1: an offset of 20 gives 0.25,
  // and 80 or 200 gives 1. A shared value lets the shadow follow the scroll without rendering the
  // calendar again.
  const shadowOpacity = useSharedValue(0);
  const shadowStyle = useAnimatedStyle(() => ({ opacity: shadowOpacity.get() }));
  // This object is new on each render, so components that read the context render again whenever
  // the calendar does.
  const calendar = {
    date,
    // Leaves out the `source` argument that callers pass, because nothing here depends on which
    // interaction changed the date.
    setDate: (next: string) => {
      setDate(next);
      onDayChange?.(next);
    },
  };
  // List keys must be unique even if events share a `listKey`. The first one keeps its key and
  // later ones get their index added: "a", "b", "a" becomes "a", "b", "a-2".
  return (
    <View style={[styles.fill, { backgroundColor: backgroundPrimary }]}>
      <ContentBehindOverlay isCovered={settings.filterSheetVisible || settings.infoSheetVisible}>
        <EconomicCalendarHeader />
        <CalendarContext value={calendar}>
          <ContentColumn>
            <View style={styles.top}>
              <MonthSelector />
              <View style={[styles.strip, { borderBottomColor: interactiveSecondary }]}>
                <WeekStrip firstDay={getFirstDayOfWeekFromLocale(locale)} />
                <Animated.View style={[styles.shadow, shadowStyle]} />
              </View>
            </View>
            <View style={styles.fill}>
              {isLoading && <Loader />}
              {events.length > 0 && (
                <FlatList
                  ref={list}
                  key={date}
                  data={events}
                  keyExtractor={({ listKey }, index) =>
                    events.findIndex((event) => event.listKey === listKey) === index ? listKey! : `${listKey}-${index}`
                  }
                  renderItem={({ item }) => (
                    <EconomicCalendarEventRow
                      {...item}
                      extended={extended}
                      onPress={onEventSelect && (() => onEventSelect(item, date))}
                    />
                  )}
                  onScroll={({ nativeEvent }) =>
                    shadowOpacity.set(Math.min(nativeEvent.contentOffset.y / FULL_SHADOW_SCROLL_OFFSET, 1))
                  }
                  scrollEventThrottle={16}
                  contentContainerStyle={{ paddingBottom: (isOtherDay ? FLOATING_BUTTON_SPACE : 0) + bottom }}
                />
              )}
              {events.length === 0 && !isLoading && !onRetry && <CalendarEmptyState />}
              {events.length === 0 && !isLoading && onRetry && (
                <View style={[styles.fill, { paddingBottom: isOtherDay ? FLOATING_BUTTON_SPACE + bottom : 0 }]}>
                  <ListLoadError onRetry={onRetry} />
                </View>
              )}
              {isOtherDay && (
                <View pointerEvents="box-none" style={[styles.back, { paddingBottom: 16 + bottom }]}>
                  <BackToTodayButton />
                </View>
              )}
            </View>
          </ContentColumn>
        </CalendarContext>
      </ContentBehindOverlay>
      <EconomicCalendarFilterSheet
        visible={settings.filterSheetVisible}
        selectedLevels={settings.importanceFilter}
        onClose={() => economicCalendarStore$.setState({ filterSheetVisible: false })}
        onApply={(importanceFilter) => economicCalendarStore$.setState({ importanceFilter })}
      />
      <TradingCalendarInfoSheet
        visible={settings.infoSheetVisible}
        onClose={() => economicCalendarStore$.setState({ infoSheetVisible: false })}
      />
    </View>
  );
}

/**
 * Shown only if the selected day has no events to list, nothing is loading and there is no
 * `onRetry`, so it never stands in for a failed load.
 */
function CalendarEmptyState() {
  const { lang } = useLocale();
  const { backgroundSecondary } = useTheme().colors;
  const text = { size: TextSize.size14, variant: TextVariant.Secondary, align: TextAlign.Center };
  return (
    <View testID="economic-calendar-empty-placeholder" style={[styles.empty, { backgroundColor: backgroundSecondary }]}>
      <View style={styles.illustration}>
        <CalendarNoEventsIcon />
      </View>
      <Text {...text} weight={TextWeight.SemiBold}>
        {lang('economic_calendar_no_events_title')}
      </Text>
      <Text {...text}>{lang('economic_calendar_no_events_subtitle')}</Text>
    </View>
  );
}

/**
 * `top` needs its `zIndex` because the shadow hangs over the list, which is drawn later and would
 * otherwise cover it. The shadow ignores touches, and the full-width `back` container is rendered
 * with "box-none", so rows beside the floating button can still be pressed.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  top: { paddingTop: 2 * GridBasis, paddingHorizontal: 12, paddingBottom: GridBasis, zIndex: 1 },
  strip: { borderBottomWidth: 1 },
  shadow: {
    position: 'absolute',
    top: 72,
    left: 0,
    right: 0,
    height: 8,
    pointerEvents: 'none',
    boxShadow: '0 4px 8px rgba(0, 0, 0, 0.25)',
  },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingHorizontal: 24 },
  illustration: { width: 110, height: 110, alignItems: 'center', justifyContent: 'center' },
  back: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: 16, alignItems: 'center' },
});
