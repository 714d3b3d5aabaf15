/*
 * Renders the sort and filter form and keeps the user's choices in a local reducer until they are
 * applied. The config decides which sections appear: grouping, sorting and filtering are each left
 * out if the list doesn't offer them. Presses in these sections dispatch actions, and the new
 * state flows back into the rows and options as props. Only the button in the footer passes the
 * state to `onApply`; Cancel just calls `onClose`, without handing over the draft.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  Divider,
  getShadowCss,
  GridBasis,
  SegmentedControl,
  SegmentedControlSize,
  ShadowToken,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { useIsNarrowScreen } from '../../screen-kit/device/useIsNarrowScreen';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { type FilterInstrument, FilterOptions } from './FilterOptions';
import { Section } from './Section';
import { type SortFilterConfig } from './SortFilterConfig';
import { SortFilterActionType, useSortFilterReducer } from './sortFilterReducer';
import { type SortFilterState, ViewMode } from './SortFilterStorageProvider';
import { SortOptionRow } from './SortOptionRow';
import { getDefaultSortKey } from './tabConfigs';
import { TextButton } from './TextButton';

export { ViewMode };

type Props = {
  config: SortFilterConfig;
  /** Initial selection. */
  storedState?: SortFilterState;
  /** Instruments that are available as filter options. */
  instruments?: readonly FilterInstrument[];
  onApply: (state: SortFilterState) => void;
  /**
   * Called for Cancel and, after `onApply`, for Apply. The form doesn't hide itself, so the caller
   * has to remove it.
   */
  onClose: () => void;
  title?: string;
};

/** Form for sorting, filtering and grouping a list. Changes take effect when the user presses "Apply". */
export function SortFilterContent({ config, storedState, instruments, onApply, onClose, title }: Props) {
  const { lang } = useLocale();
  const { colors, shadows } = useTheme();
  // Added as padding to the sheet itself, so the header and footer stay within the safe area while
  // the sections scroll between them.
  const { top, bottom } = useSafeArea();
  const { sortOptions, filterCategories, showViewModeToggle } = config;
  // The reducer gets this key for its initial state and again with `ResetAll`, because the default
  // depends on the list's config.
  const defaultSortKey = getDefaultSortKey(config);
  const [state, dispatch] = useSortFilterReducer(storedState, defaultSortKey);
  // A `selectedSort` that matches no option leaves all rows unselected, and a `viewMode` other
  // than `Grouped` shows the second segment.
  const { selectedSort, sortDirection, selectedFiltersByCategory, viewMode } = state;
  // Counts categories, not options, and relies on the rule that categories without a selection are
  // left out of the state. `{ direction: ['LONG'] }` gives 1 and shows the reset button, while a
  // leftover `{ direction: [] }` would show it with nothing selected.
  const isFiltered = Object.keys(selectedFiltersByCategory).length > 0;

  return (
    <View style={[styles.sheet, { backgroundColor: colors.backgroundPrimary, paddingTop: top, paddingBottom: bottom }]}>
      <View style={[styles.header, { borderColor: colors.borderSecondary }]}>
        <View style={styles.start}>
          <TextButton
            title={lang('reset_all')}
            onPress={() => dispatch({ type: SortFilterActionType.ResetAll, defaultSortKey })}
          />
        </View>
        <Text
          role="heading"
          aria-level={1}
          size={useIsNarrowScreen() ? TextSize.size14 : undefined}
          weight={TextWeight.Bold}
          align={TextAlign.Center}
          numberOfLines={2}
          // Doesn't grow with the user's font size, because the buttons on both sides of the title need the space.
          maxFontSizeMultiplier={1}
          style={styles.title}
        >
          {title || lang('portfolio_view')}
        </Text>
        <View style={styles.end}>
          <TextButton title={lang('cancel')} onPress={onClose} />
        </View>
      </View>
      <ScrollView style={styles.content} contentContainerStyle={styles.sections}>
        {showViewModeToggle && (
          <>
            <View style={styles.views}>
              <SegmentedControl
                aria-label={lang('portfolio_view')}
                options={[lang('grouped'), lang('single')]}
                selectedIndex={viewMode === ViewMode.Grouped ? 0 : 1}
                size={SegmentedControlSize.Medium}
                onChange={(index) =>
                  dispatch({
                    type: SortFilterActionType.SetViewMode,
                    viewMode: index === 0 ? ViewMode.Grouped : ViewMode.Single,
                  })
                }
              />
              <Text size={TextSize.size12} variant={TextVariant.Secondary} align={TextAlign.Center}>
                {lang(getViewModeDescription(config, viewMode))}
              </Text>
            </View>
            <Divider />
          </>
        )}
        {sortOptions.length > 0 && (
          <Section title={lang('sorting')} categoryLabel={lang('sort_by')}>
            <View role="radiogroup" aria-label={lang('sort_by')}>
              {sortOptions.map(({ key, labelKey }) => (
                <SortOptionRow
                  key={key}
                  label={lang(labelKey)}
                  isSelected={key === selectedSort}
                  direction={sortDirection}
                  onPress={() => dispatch({ type: SortFilterActionType.SelectSort, key })}
                />
              ))}
            </View>
          </Section>
        )}
        {filterCategories.length > 0 && (
          <Section
            title={lang('filtering')}
            headerAction={
              isFiltered && (
                <TextButton
                  title={lang('reset')}
                  onPress={() => dispatch({ type: SortFilterActionType.ResetFilters })}
                />
              )
            }
          >
            {filterCategories.map((category) => (
              <FilterOptions
                key={category.key}
                category={category}
                selected={selectedFiltersByCategory[category.key]}
                instruments={instruments}
                onToggle={(optionKey) =>
                  dispatch({ type: SortFilterActionType.ToggleFilter, categoryKey: category.key, optionKey })
                }
              />
            ))}
          </Section>
        )}
      </ScrollView>
      <View
        style={[
          styles.footer,
          { backgroundColor: colors.backgroundPrimary },
          getShadowCss({ ...shadows[ShadowToken.SoftSmall], offsetY: -4 }),
        ]}
      >
        <Button
          title={lang('apply')}
          type={ButtonType.Primary}
          size={ButtonSize.Large}
          onPress={() => {
            // The state is handed over before the form closes, so the caller receives it while the
            // screen still exists. `viewMode` is included even if the toggle is hidden, because
            // the state type requires it.
            onApply({ selectedSort, sortDirection, selectedFiltersByCategory, viewMode });
            onClose();
          }}
        />
      </View>
    </View>
  );
}

function getViewModeDescription({ viewModeDescriptions }: SortFilterConfig, viewMode: ViewMode) {
  // Replaces both texts or neither: a config that sets `viewModeDescriptions` has to supply both
  // keys. The fallback texts speak of trades, so a list of something else needs its own.
  const { groupedKey, singleKey } = viewModeDescriptions ?? {
    groupedKey: 'trades_grouped_by_instrument',
    singleKey: 'each_trade_shown_separately',
  };
  return viewMode === ViewMode.Grouped ? groupedKey : singleKey;
}

/**
 * `content` takes the height left between the header and the footer, so the Apply button stays in
 * view however many filters there are. In the header only the title may shrink: `minWidth: 0` lets
 * a long title wrap to its two lines instead of pushing the buttons out. `overflow: 'hidden'`
 * clips the children to the sheet's rounded corners.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, borderTopLeftRadius: 2 * GridBasis, borderTopRightRadius: 2 * GridBasis, overflow: 'hidden' },
  header: {
    height: 8 * GridBasis,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
  },
  // Both sides get an equal share of the free space, so that the title is approximately centred.
  start: { flexGrow: 1, flexShrink: 0, marginRight: -GridBasis, alignItems: 'flex-start' },
  end: { flexGrow: 1, flexShrink: 0, marginLeft: -GridBasis, alignItems: 'flex-end' },
  title: { flexShrink: 1, minWidth: 0 },
  content: { flex: 1 },
  sections: { paddingBottom: 3 * GridBasis },
  views: { gap: GridBasis, padding: 2 * GridBasis },
  footer: { padding: 2 * GridBasis },
});
