/*
 * Shows the history's filters in little space, with one removable pill for each value that narrows
 * the list. Changes take two paths: the drawer hands over its choices together, whereas pressing a
 * pill removes its value at once. Both end in `onApply` with a complete set of filters. Nothing is
 * stored here, so the pills and the dot on the button change only when the parent passes a new
 * `chosen`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { shieldAgainstDoubleTap, useLocale } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding';
import { ResponsiveSelect, SelectDrawerHeight } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { FilterDrawer } from './FilterDrawer';
import { ALL, filters, type SelectedFilters, selectFilterValue } from './filters';

/**
 * Order of the sections in the drawer. The pills have an order of their own, in which the period
 * comes last.
 */
const drawerFilters = [filters.types, filters.period, filters.statuses];
const pillFilters = [filters.types, filters.statuses, filters.period];

type Props = { chosen: SelectedFilters; onApply: (chosen: SelectedFilters) => void };

/** Button that opens a drawer with all filters, followed by the selected filter values. */
export function CompactFilters({ chosen, onApply }: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const title = lang(commonMessages.columns.fundingHistoryFilter);
  // Flattens the selection into one list, ordered by filter and then by the order of the values in
  // `chosen`. Two types and a period, with the statuses left at `ALL`, give three pills.
  const pills = pillFilters.flatMap((filter) =>
    chosen[filter.name].flatMap((value) => {
      const option = filter.options.find((candidate) => candidate.value === value);
      // A value without a matching option has no label to show, and `ALL` doesn't narrow anything,
      // so neither gets a pill. If no pills remain, the dot loses its color too.
      return option && value !== ALL ? [{ filter, value, label: lang(option.label) }] : [];
    }),
  );
  // The select only provides the button and the drawer here. Its options stay empty and its
  // `onSelection` does nothing, because `FilterDrawer` handles the choice.
  return (
    <View style={styles.row}>
      <ResponsiveSelect
        aria-label={title}
        options={[]}
        selectedValues={[]}
        onSelection={() => undefined}
        drawerHeight={SelectDrawerHeight.FullScreen}
        drawerContent={(_choose, close) => (
          <FilterDrawer title={title} filters={drawerFilters} chosen={chosen} onClose={close} onApply={onApply} />
        )}
        headerRenderer={() => (
          <View testID="filter-button" style={[styles.button, { backgroundColor: colors.backgroundPrimary }]}>
            <Icon name={IconName.Filter} size={IconSize.Small} />
            <View
              testID={pills.length ? 'filter-dot' : undefined}
              style={[styles.dot, pills.length > 0 && { backgroundColor: colors.interactivePrimary }]}
            />
            <Text size={TextSize.size12} weight={TextWeight.Medium}>
              {title}
            </Text>
          </View>
        )}
      />
      {pills.map(({ filter, value, label }) => (
        <Pressable
          key={filter.prefix + value}
          role="button"
          aria-label={`${lang(commonMessages.clear)}: ${label}`}
          hitSlop={6}
          onPress={() => {
            // Prevents a double tap from also removing the next filter, which moves into this position.
            shieldAgainstDoubleTap();
            // The pill's value is already selected, so choosing it again clears it.
            onApply(selectFilterValue(filter, chosen, value));
          }}
          style={[styles.pill, { borderColor: colors.borderSecondary }]}
        >
          <Text size={TextSize.size12} variant={TextVariant.Secondary}>
            {label}
          </Text>
          <Icon name={IconName.Close} size={IconSize.Small} color={colors.iconSecondary} />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: GridBasis,
    marginTop: GridBasis,
    marginBottom: 2 * GridBasis,
  },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: GridBasis,
    borderRadius: 4,
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 32,
    paddingHorizontal: GridBasis,
    borderWidth: 1,
    borderRadius: 4,
  },
});
