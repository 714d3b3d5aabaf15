/*
 * Lets the user choose a timezone from a searchable list. The select works with text labels and
 * string values, so the timezones are converted to options on the way in, and the chosen value is
 * matched back to its timezone before the parent is told. The parent holds the selection.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Icon, IconName, Text, TextSize, TextVariant, useTheme } from '~/design-system/hub';
import { SearchableSelect, SelectHeaderSize, SelectSkeleton } from '~/page-kit';
import { hubMessages } from '../../translations';
import { type TransactionHistoryTimezone } from './historyTypes';

type Option = { label: string; value: string };

/** Returns the options whose labels contain the search text, ignoring case. */
export function getOptions<Item extends Option>(searchText: string, options: readonly Item[]): readonly Item[] {
  // Both sides are lowercased, so "tok" finds "Tokyo". An empty search text is contained in each
  // label and keeps the whole list.
  const query = searchText.toLocaleLowerCase();
  return options.filter(({ label }) => label.toLocaleLowerCase().includes(query));
}

type Props = {
  /** Undefined while loading. */
  timezones?: readonly TransactionHistoryTimezone[];
  /**
   * If this is undefined or not in the list, no option is marked as selected and the header shows
   * no label.
   */
  selectedTimezone?: TransactionHistoryTimezone;
  onSelect: (timezone: TransactionHistoryTimezone) => void;
  disabled?: boolean;
};

export function TimezoneSelector({ timezones, selectedTimezone, onSelect, disabled = false }: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  // Comes after the hooks, which must run in the same order whether or not the timezones have
  // loaded.
  if (!timezones) return <SelectSkeleton />;

  // An offset of "+09:00" and the zone "Tokyo" give "(GMT +09:00) Tokyo". If the offset is empty,
  // the filter drops it, so the label is the zone alone without a leading space. The index
  // identifies an option, so labels may repeat.
  const options = timezones.map(({ index, offset, zone }) => ({
    label: [offset && `(GMT ${offset})`, zone].filter(Boolean).join(' '),
    value: String(index),
  }));
  const chosen = options.find(({ value }) => value === String(selectedTimezone?.index));
  // Passes on the original timezone object, not the option. A value that matches no timezone is
  // ignored.
  const choose = (value: string) => {
    const timezone = timezones.find(({ index }) => String(index) === value);
    if (timezone) onSelect(timezone);
  };
  return (
    <SearchableSelect
      aria-label={lang(hubMessages.transactionHistory.timezone)}
      title={lang(hubMessages.select)}
      searchLabel={lang(hubMessages.transactionHistory.searchTimezone)}
      labels={{ cancel: hubMessages.cancel }}
      size={SelectHeaderSize.Medium}
      disabled={disabled}
      options={options}
      selectedValue={chosen?.value}
      onSelection={choose}
      filterOptions={getOptions}
      headerRenderer={(isOpen) => (
        <View testID="timezoneSelector" style={[styles.header, { borderColor: colors.borderSecondary }]}>
          <View style={styles.label}>
            <Text
              size={TextSize.size12}
              variant={disabled ? TextVariant.Secondary : TextVariant.Primary}
              numberOfLines={1}
            >
              {chosen?.label}
            </Text>
          </View>
          <Icon
            name={isOpen ? IconName.ChevronUp : IconName.ChevronDown}
            color={disabled ? colors.fontDisabled : colors.fontPrimary}
          />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  header: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: GridBasis,
    paddingHorizontal: 1.5 * GridBasis,
    borderWidth: 1,
    borderRadius: 4,
  },
  label: { flexShrink: 1 },
});
