/*
 * Renders the portfolio lists as pages of one tabbed view, whose selection comes from the
 * navigation store and goes back through `onSelect` as an index.
 */
import { useLocale } from '~/design-system';
import { useNavigationStoreValue } from '../../data/navigation/navigationStore';
import { getPortfolioTabKey, PORTFOLIO_TAB_KEYS } from '../../screen-kit/navigation/portfolioTabs';
import { TabbedPages } from '../home/TabbedPages';
import { portfolioLists } from './portfolioLists';

/** Portfolio in the older design, with a tab for each list. */
export function VintagePortfolio({ onSelect }: { onSelect: (index: number) => void }) {
  const { lang } = useLocale();
  // Tabs, pages and the selected index are all derived from `PORTFOLIO_TAB_KEYS`, which keeps them
  // in the same order: index 1 must mean the same list in each.
  return (
    <TabbedPages
      tabs={PORTFOLIO_TAB_KEYS.map((key) => ({ key, label: lang(key) }))}
      selected={PORTFOLIO_TAB_KEYS.indexOf(getPortfolioTabKey(useNavigationStoreValue('selectedPortfolio')))}
      onSelect={onSelect}
      event="View | Portfolio"
      property="tab"
      aria-label={lang('portfolio')}
    >
      {PORTFOLIO_TAB_KEYS.map((key) => {
        const List = portfolioLists[key];
        return <List key={key} />;
      })}
    </TabbedPages>
  );
}
