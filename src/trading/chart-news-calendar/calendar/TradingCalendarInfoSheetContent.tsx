/*
 * Fills the shared info sheet with headed paragraphs, translating a fixed list of keys on render.
 */
import { View } from 'react-native';
import { Text, TextSize, TextWeight, useLocale } from '~/design-system';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { InfoSheet } from '../InfoSheet';

export const TRADING_CALENDAR_INFO_SHEET_HEIGHT = 360;

/**
 * Each pair holds the translation keys of a heading and its text. `as const` keeps the literal key
 * types. The heading's key is also the React key, so it must be unique.
 */
const sections = [
  ['calendar_priority', 'calendar_priority_description'],
  ['calendar_look_ahead', 'calendar_look_ahead_description'],
] as const;

export function TradingCalendarInfoSheetContent({ onModalClose }: SheetProps) {
  const { lang } = useLocale();
  return (
    <InfoSheet title={lang('trading_calendar')} onModalClose={onModalClose} testID="trading-calendar-info-sheet-got-it">
      {sections.map(([title, text]) => (
        <View key={title} style={{ gap: 4 }}>
          <Text role="heading" aria-level={3} size={TextSize.size14} weight={TextWeight.Bold}>
            {lang(title)}
          </Text>
          <Text size={TextSize.size14}>{lang(text)}</Text>
        </View>
      ))}
    </InfoSheet>
  );
}
