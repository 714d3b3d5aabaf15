/*
 * Shows the filter and info contents in a bottom drawer whose visibility the parent controls. Both
 * exported sheets supply a translated name and the height declared beside their content, and share
 * `CalendarSheet` for the drawer and its loading indicator. The backdrop and the content report
 * closing through the same `onClose`, so the parent has to update `visible`.
 */
import { type ReactNode } from 'react';
import { Drawer, DrawerPlacement, useLocale } from '~/design-system';
import { useLoader, useLoaderState } from '../../data/loader/loaders';
import { Loader, LoaderContainer } from '../../screen-kit/header/Loader';
import {
  type CalendarFilterProps,
  ECONOMIC_CALENDAR_FILTER_SHEET_HEIGHT,
  EconomicCalendarFilterSheetContent,
} from './EconomicCalendarFilterSheetContent';
import { TRADING_CALENDAR_INFO_SHEET_HEIGHT, TradingCalendarInfoSheetContent } from './TradingCalendarInfoSheetContent';

// Calendar sheets that are rendered inside the screen. The header opens the same content with `openSheet` instead.

type VisibilityProps = { visible: boolean; onClose: () => void };

/**
 * `filter` collects the props that aren't about visibility and passes them on unchanged.
 * `onModalClose` follows the spread, so the spread can't override it.
 */
export function EconomicCalendarFilterSheet({ visible, onClose, ...filter }: VisibilityProps & CalendarFilterProps) {
  const name = useLocale().lang('economic_calendar_filters');
  return (
    <CalendarSheet visible={visible} onClose={onClose} name={name} height={ECONOMIC_CALENDAR_FILTER_SHEET_HEIGHT}>
      <EconomicCalendarFilterSheetContent {...filter} onModalClose={onClose} />
    </CalendarSheet>
  );
}

export function TradingCalendarInfoSheet({ visible, onClose }: VisibilityProps) {
  const name = useLocale().lang('trading_calendar');
  return (
    <CalendarSheet visible={visible} onClose={onClose} name={name} height={TRADING_CALENDAR_INFO_SHEET_HEIGHT}>
      <TradingCalendarInfoSheetContent onModalClose={onClose} />
    </CalendarSheet>
  );
}

type CalendarSheetProps = VisibilityProps & { name: string; height: number; children: ReactNode };

function CalendarSheet({ visible, onClose, name, height, children }: CalendarSheetProps) {
  useLoader(false);
  // The loading state comes from the loader hooks instead of a prop, so the sheets don't have to
  // pass it through.
  const { isLoading } = useLoaderState();
  return (
    <Drawer
      expanded={visible}
      aria-label={name}
      height={height}
      placement={DrawerPlacement.Bottom}
      onBackdropPress={onClose}
    >
      {isLoading ? <Loader /> : <LoaderContainer />}
      {children}
    </Drawer>
  );
}
