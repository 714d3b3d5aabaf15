/*
 * Lists the user's watchlist and the available markets as selectable rows. Most markets come
 * straight from the categories query, but share CFDs and ETFs depend on whether they are locked
 * for the user. If locked, a promotional row with an unlock button replaces the normal one. Share
 * CFDs that aren't locked are combined into one row, which leads to a separate selector.
 */
import { Divider, Icon, IconName, useLocale } from '~/design-system';
import { useOpenApplicationPage } from '../../components/promotions/useOpenApplicationPage';
import { type AvailableAssetClasses, isShareCfd } from '../../data/enumerations/assetClasses';
import {
  useInstrumentsCategoriesQuery,
  useShouldShowCFDsPromo,
  useShouldShowEtfCfdsPromo,
} from '../../data/promotions/usePromotions';
import { LoadFailedBanner } from '../../screen-kit/navigation/LoadFailedBanner';
import { AssetClassItem } from './AssetClassItem';
import { AssetClassRow } from './AssetClassRow';
import { SectionLabel, SelectorScrollView } from './SelectorScrollView';
import { UnlockButton } from './UnlockButton';

/**
 * Left out of the general list, because these rows have their own conditions further down. Without
 * this, they could appear twice.
 */
const separatelyListedClasses: AvailableAssetClasses[] = ['ETF', 'SHARES_CFDS_PROMO', 'ETF_CFDS_PROMO'];

export type WatchlistSelectorProps = {
  /** Returns a row's press handler. Called during rendering. */
  onItemPress: (key: AvailableAssetClasses) => () => void;
  /**
   * Called by the single row that stands for all share CFD classes.
   */
  onShareCfdsSelectorPress: () => void;
};

/** Lets the user select which list the instruments tab shows. */
export function WatchlistSelector({ onItemPress, onShareCfdsSelectorPress }: WatchlistSelectorProps) {
  const { lang } = useLocale();
  // The banner requires an error, no data and no running request. It therefore disappears during a
  // retry, and rows that are already loaded stay without it.
  const { data, error, isFetching, refetch } = useInstrumentsCategoriesQuery();
  const hasLockedShares = useShouldShowCFDsPromo();
  const hasLockedEtfs = useShouldShowEtfCfdsPromo();
  const unlock = useOpenApplicationPage('Action | Share CFDs apply from watchlist');
  // Empty until the query has data. The watchlist row and the locked rows don't depend on it.
  const classes = data?.availableAssetClasses ?? [];
  // Sets the key itself, so it can be passed directly to `map`.
  const row = (assetClass: AvailableAssetClasses) => (
    <AssetClassRow key={assetClass} assetClass={assetClass} onPress={onItemPress(assetClass)} />
  );
  return (
    <SelectorScrollView>
      <SectionLabel>{lang('your_lists')}</SectionLabel>
      <AssetClassItem
        title={lang('my_watchlist')}
        icon={IconName.AssetClassMyWatchlist}
        onPress={onItemPress('FAVOURITES')}
      />
      <Divider />
      <SectionLabel>{lang('main_markets')}</SectionLabel>
      {!data && error && !isFetching && <LoadFailedBanner onRetry={() => void refetch()} />}
      {classes.filter((name) => !isShareCfd(name) && !separatelyListedClasses.includes(name)).map(row)}
      {hasLockedShares && (
        <AssetClassRow
          assetClass="SHARES_CFDS_PROMO"
          onPress={onItemPress('SHARES_CFDS_PROMO')}
          action={<UnlockButton onPress={unlock} />}
        />
      )}
      {!hasLockedShares && classes.some(isShareCfd) && (
        <AssetClassItem
          title={lang('equities')}
          icon={IconName.AssetClassStock}
          rightElement={<Icon name={IconName.ChevronRight} />}
          onPress={onShareCfdsSelectorPress}
        />
      )}
      {hasLockedEtfs && (
        <AssetClassRow
          assetClass="ETF_CFDS_PROMO"
          onPress={onItemPress('ETF_CFDS_PROMO')}
          action={<UnlockButton onPress={unlock} />}
        />
      )}
      {!hasLockedEtfs && classes.includes('ETF') && row('ETF')}
    </SelectorScrollView>
  );
}
