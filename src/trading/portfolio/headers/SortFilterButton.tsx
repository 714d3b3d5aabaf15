/*
 * Renders the header button for sorting and filtering, with a badge that counts the chosen filter
 * options. The count is derived on each render from the stored state of the selected list, so
 * there is no separate counter to keep in step.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis, IconName, Text, TextSize, TextVariant, TextWeight, useLocale, useTheme } from '~/design-system';
import { useNavigationStoreValue } from '../../data/navigation/navigationStore';
import { useSortFilterStorage } from '../sort-filter/SortFilterStorageProvider';
import { HeaderIconButton } from './HeaderIconButton';

/** Returns the number of selected filter options in all categories. */
export const countActiveFilters = (selected: Readonly<Record<string, readonly string[]>> = {}): number =>
  Object.values(selected).reduce((count, options) => count + options.length, 0);

/** Button that opens the sort and filter options. A badge shows the number of active filters. */
export function SortFilterButton({ onPress }: { onPress: () => void }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { getSortFilterState } = useSortFilterStorage();
  const view = useNavigationStoreValue('selectedPortfolio');
  // Options are counted, not categories: two options in one category and one in another give 2 + 1
  // = 3. A list without stored state yields undefined, which the default parameter turns into an
  // empty record and a count of 0. The badge is then left out and the accessible name has no
  // number.
  const count = countActiveFilters(getSortFilterState(view)?.selectedFiltersByCategory);
  return (
    <HeaderIconButton
      icon={IconName.SortDownUp}
      aria-label={count > 0 ? `${lang('sorting')}: ${count}` : lang('sorting')}
      onPress={onPress}
    >
      {count > 0 && (
        <View style={[styles.badge, { backgroundColor: colors.backgroundInfoSupport }]}>
          <Text size={TextSize.size12} weight={TextWeight.SemiBold} variant={TextVariant.InfoOnSupport}>
            {count}
          </Text>
        </View>
      )}
    </HeaderIconButton>
  );
}

/**
 * The negative offsets place the badge partly outside the button's corner. The radius is more than
 * half of the width (2.5 against 1.125 grid units), so the badge is a circle.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -0.25 * GridBasis,
    right: -1.25 * GridBasis,
    width: 2.25 * GridBasis,
    height: 2.25 * GridBasis,
    borderRadius: 2.5 * GridBasis,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
