import { type MessageKey, type StaticMessageProps, useLocale } from '~/design-system';
import { type PortfolioViewKey } from '../../data/navigation/navigationStore';
import { useSortFilterStorage } from '../sort-filter/SortFilterStorageProvider';

type EmptyStateMessages = { primary: MessageKey; secondary: MessageKey };

/** What a list says when the server has no rows for it, with a way to the instruments. */
export function useEmptyState(
  { primary, secondary }: EmptyStateMessages,
  onPressCallback: () => void,
): StaticMessageProps {
  const { lang } = useLocale();
  return {
    primaryMessage: lang(primary),
    secondaryMessage: lang(secondary),
    actionButtonTitle: lang('see_instruments'),
    onPressCallback,
  };
}

/** What it says when there are rows, but none that the user wants to see. */
export function useNoFilterMatchesState(view: PortfolioViewKey): StaticMessageProps {
  const { lang } = useLocale();
  const { getSortFilterState, setSortFilterState } = useSortFilterStorage();
  return {
    primaryMessage: lang('no_filter_matches'),
    actionButtonTitle: lang('reset'),
    onPressCallback: () => {
      const state = getSortFilterState(view);
      if (state) setSortFilterState(view, { ...state, selectedFiltersByCategory: {} });
    },
  };
}
