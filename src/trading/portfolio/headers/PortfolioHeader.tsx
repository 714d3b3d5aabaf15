/*
 * Renders the header of the portfolio tab, in the newer or the older design depending on a flag.
 * In the newer design, the selected list lives in the navigation store: the sheet writes it there,
 * and the header reads it back for the title, the sort button and the sheet's checkmark. Whether
 * the sheet is open is local state. The expansion state comes from the wrapper's render function
 * and is spread into the collapsible part.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useLocale } from '~/design-system';
import { portfolioSourceFlags } from '../../data/flags/flags';
import { useFlag } from '../../data/flags/useFlag';
import { navigationStore$, useNavigationStoreValue } from '../../data/navigation/navigationStore';
import { useIsAccountDisabled } from '../../data/account/useIsAccountDisabled';
import { type HomeHeaderProps } from './HomeHeaderProps';
import { type MarginNavigation } from '../../screen-kit/navigation/routes';
import { DEFAULT_PORTFOLIO_TAB, PORTFOLIO_TAB_KEYS } from '../../screen-kit/navigation/portfolioTabs';
import { HeaderNav } from '../../screen-kit/header/Header';
import { HeaderProfileAvatar } from './HeaderProfileAvatar';
import { HeaderSide } from './HeaderSide';
import { HeaderTitle, useAccountLabel } from './HeaderTitle';
import { LegendCollapsibleHeader } from './LegendCollapsibleHeader';
import { LegendExpandableHeaderWrapper } from './LegendExpandableHeaderWrapper';
import { PortfolioSelectorSheet } from './PortfolioSelectorSheet';
import { SortFilterButton } from './SortFilterButton';
import { VintageHeaderAdapter } from './VintageHeaderAdapter';

/**
 * The flag picks between two components instead of branching inside one, so the hooks of the newer
 * header don't run while the older one is shown.
 */
export const PortfolioHeader = (props: HomeHeaderProps) =>
  useFlag('currentHome') ? <LegendPortfolioHeaderComponent {...props} /> : <VintageHeaderAdapter {...props} />;

/** Shows the selected list's name and the account values. The user can select another list, sort it and filter it. */
function LegendPortfolioHeaderComponent({ onStatLongPress }: Pick<HomeHeaderProps, 'onStatLongPress'>) {
  const navigation = useNavigation<MarginNavigation>();
  const { lang } = useLocale();
  const accountLabel = useAccountLabel();
  // Can be unset. The flag lookup and the sheet then use DEFAULT_PORTFOLIO_TAB, while the title
  // uses the general 'portfolio' text.
  const selected = useNavigationStoreValue('selectedPortfolio');
  // A disabled account gets a title without a press handler, so the sheet can't be opened from it,
  // and no sort button.
  const isDisabled = useIsAccountDisabled();
  // Lists from the GraphQL service can't be sorted.
  const isFromGateway = useFlag(portfolioSourceFlags[selected ?? DEFAULT_PORTFOLIO_TAB]);
  // The gateway flag is read on its own line because a hook placed after && would be skipped
  // whenever the left side is false, which breaks React's fixed order of hooks.
  const canSort = useFlag('currentDesign') && isFromGateway && !isDisabled;
  const [isSelectorOpen, setIsSelectorOpen] = useState(false);
  return (
    <>
      <LegendExpandableHeaderWrapper>
        {(expansion) => (
          <>
            <HeaderNav>
              <HeaderSide isNarrow>
                <HeaderProfileAvatar />
              </HeaderSide>
              <HeaderTitle
                title={lang(PORTFOLIO_TAB_KEYS.includes(selected) ? selected : 'portfolio')}
                onPress={isDisabled ? undefined : () => setIsSelectorOpen(true)}
              />
              <HeaderSide isEnd isNarrow>
                {canSort && (
                  <SortFilterButton
                    onPress={() => navigation.navigate('SortFilter', { title: lang('portfolio_view') })}
                  />
                )}
              </HeaderSide>
            </HeaderNav>
            <LegendCollapsibleHeader {...expansion} onStatLongPress={onStatLongPress} />
          </>
        )}
      </LegendExpandableHeaderWrapper>
      <PortfolioSelectorSheet
        visible={isSelectorOpen}
        onClose={() => setIsSelectorOpen(false)}
        tabs={PORTFOLIO_TAB_KEYS.map((key) => ({ key, label: lang(key) }))}
        selectedKey={selected ?? DEFAULT_PORTFOLIO_TAB}
        onSelect={(selectedPortfolio) => navigationStore$.setState({ selectedPortfolio })}
        cfdInfo={accountLabel}
      />
    </>
  );
}
