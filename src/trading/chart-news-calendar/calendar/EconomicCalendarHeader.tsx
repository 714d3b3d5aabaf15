/*
 * Connects the calendar's header buttons to the shared store and to the sheets. The info and
 * filter buttons open sheets through the navigation object, and the details button flips
 * `extended` directly in the store. The filter sheet writes its result to the same store, so this
 * header and the calendar both update without passing props to each other.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { IconName, useLocale, useTheme } from '~/design-system';
import { openSheet } from '../../screen-kit/sheets/openSheet';
import { HeaderButton, ScreenHeader } from '../ScreenHeader';
import { ECONOMIC_CALENDAR_ALL_LEVELS_SIZE, economicCalendarStore$ } from './economicCalendarStore';
import {
  ECONOMIC_CALENDAR_FILTER_SHEET_HEIGHT,
  EconomicCalendarFilterSheetContent,
} from './EconomicCalendarFilterSheetContent';
import { TRADING_CALENDAR_INFO_SHEET_HEIGHT, TradingCalendarInfoSheetContent } from './TradingCalendarInfoSheetContent';

export function EconomicCalendarHeader() {
  const { lang } = useLocale();
  const { interactiveError } = useTheme().colors;
  const navigation = useNavigation();
  // Subscribes to the whole store, so any change to it renders the header again.
  const { importanceFilter, extended } = useStore(economicCalendarStore$);
  const openInfo = () =>
    openSheet(navigation, {
      component: TradingCalendarInfoSheetContent,
      name: 'trading_calendar',
      height: TRADING_CALENDAR_INFO_SHEET_HEIGHT,
    });
  // The sheet receives the selection as it was when the button was pressed and reports back
  // through `onApply`.
  const openFilter = () =>
    openSheet(
      navigation,
      {
        component: EconomicCalendarFilterSheetContent,
        name: 'economic_calendar_filters',
        height: ECONOMIC_CALENDAR_FILTER_SHEET_HEIGHT,
      },
      {
        selectedLevels: importanceFilter,
        // Zustand merges the object into the state, so `extended` and the other settings are kept.
        onApply: (levels) => economicCalendarStore$.setState({ importanceFilter: levels }),
      },
    );
  // Because `actions` is set, `ScreenHeader` shows these two buttons in place of a close button.
  // The badge appears as soon as fewer than all levels are selected, and it ignores touches so
  // that a press on it still reaches the filter button.
  return (
    <ScreenHeader
      title={lang('economic_calendar_title')}
      onInfoPress={openInfo}
      infoTestID="economic-calendar-info-button"
      actions={
        <>
          <View>
            <HeaderButton icon={IconName.Filter} onPress={openFilter} testID="economic-calendar-filter-button" />
            {importanceFilter.length < ECONOMIC_CALENDAR_ALL_LEVELS_SIZE && (
              <View
                testID="economic-calendar-filter-badge"
                pointerEvents="none"
                style={[styles.badge, { backgroundColor: interactiveError }]}
              />
            )}
          </View>
          <HeaderButton
            icon={extended ? IconName.ListWithDetails : IconName.ListWithHeader}
            aria-label={lang('calendar_details')}
            aria-expanded={extended}
            onPress={() => economicCalendarStore$.setState({ extended: !extended })}
          />
        </>
      }
    />
  );
}

/**
 * Positioned relative to the `View` around the filter button. A radius of half the size makes the
 * badge a circle.
 */
const styles = StyleSheet.create({
  badge: { position: 'absolute', top: 4, right: 4, width: 8, height: 8, borderRadius: 4 },
});
