/*
 * Lists market days in an accordion, each with its periods stacked on the right. MarketHours works
 * out today's weekday name, compares it with each day's name and passes the result to
 * MarketDayRow, which highlights the row. The day names must therefore be in the locale that
 * useLocale returns, or no row matches.
 */
import { StyleSheet, View } from 'react-native';
import { now } from '~/platform/clock';
import { Divider } from '../../foundations/divider/Divider';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextAlign, TextSize, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { Accordion } from '../accordion/Accordion';
import { type MarketDay } from './openingHours';

type Props = {
  /** Displayed in insertion order. */
  days: Record<string, MarketDay>;
  isExpanded?: boolean;
  /** Time zone of the displayed hours. */
  timezone?: string;
};

/** An instrument's opening hours by day. Today is highlighted. */
export function MarketHours({ days, isExpanded = false, timezone }: Props) {
  const { lang, locale } = useLocale();
  // Uses the same weekday format as transformMarketHours, so that the strings can be equal.
  // Without a timeZone option, the day is that of the device's time zone. A week contains each
  // weekday once, so one row at most is highlighted.
  const today = new Intl.DateTimeFormat(locale, { weekday: 'long' }).format(now());
  // The time zone is only added to this title. The displayed hours aren't converted to it.
  const title = lang('market_hours');
  return (
    <>
      <Accordion
        headerLabel={timezone ? `${title} (${timezone})` : title}
        isExpanded={isExpanded}
        numberOfItemsToRenderWhenCollapsed={1}
        showBottomBorder={false}
      >
        {Object.entries(days).map(([key, entry]) => (
          <MarketDayRow key={key} {...entry} isToday={entry.day === today} />
        ))}
      </Accordion>
      <Divider />
    </>
  );
}

/**
 * A closed day needs one entry with open set to false, for which the translated word replaces
 * displayString. An empty list would leave the right side blank.
 */
function MarketDayRow({ day, hours, isToday }: MarketDay & { isToday: boolean }) {
  const { lang } = useLocale();
  const { backgroundSecondary } = useTheme().colors;
  const weight = isToday ? TextWeight.Bold : TextWeight.Regular;
  return (
    <View style={[styles.day, isToday && { backgroundColor: backgroundSecondary, borderRadius: 4 }]}>
      <Text size={TextSize.size12} weight={weight} variant={isToday ? TextVariant.Primary : TextVariant.Secondary}>
        {day}
      </Text>
      <View>
        {hours.map(({ open, displayString }, index) => (
          <Text
            // Periods have no ID, so the index is the key.
            key={index}
            size={TextSize.size12}
            weight={weight}
            align={TextAlign.Right}
          >
            {open ? displayString : lang('closed')}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  day: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: GridBasis,
    paddingVertical: GridBasis,
    paddingHorizontal: 0.5 * GridBasis,
  },
});
