import { type MessageKey, type StaticMessageProps, useLocale } from '~/design-system';
import { type PortfolioViewKey } from '../../data/navigation/navigationStore';
import { useSortFilterStorage } from '../sort-filter/SortFilterStorageProvider';

type EmptyStateMessages = { primary: MessageKey; secondary: MessageKey };

/** Returns the message for a list that has no rows on the server, with a button that opens the instruments tab. */
export function useEmptyStateProps(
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

/** Returns the message for a list in which no rows match the filter, with a button that resets the filter. */
export function useNoFilterMatchesProps(view: PortfolioViewKey): StaticMessageProps {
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
