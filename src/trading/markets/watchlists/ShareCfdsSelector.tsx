/*
 * Lists the available share CFD classes under one heading, each as a row whose press handler comes
 * from `onItemPress`.
 */
import { useLocale } from '~/design-system';
import { isShareCfd } from '../../data/enumerations/assetClasses';
import { useInstrumentsCategoriesQuery } from '../../data/promotions/usePromotions';
import { type WatchlistSelectorProps } from './WatchlistSelector';
import { AssetClassRow } from './AssetClassRow';
import { SectionLabel, SelectorScrollView } from './SelectorScrollView';

export function ShareCfdsSelector({ onItemPress }: Pick<WatchlistSelectorProps, 'onItemPress'>) {
  const { lang } = useLocale();
  // Until `data` arrives, only the heading is shown. `onItemPress` runs during rendering and must
  // return the handler, not select the class itself.
  const { data } = useInstrumentsCategoriesQuery();
  return (
    <SelectorScrollView>
      <SectionLabel>{lang('main_markets')}</SectionLabel>
      {data?.availableAssetClasses.filter(isShareCfd).map((assetClass) => (
        <AssetClassRow key={assetClass} assetClass={assetClass} onPress={onItemPress(assetClass)} />
      ))}
    </SelectorScrollView>
  );
}
