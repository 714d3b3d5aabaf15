/*
 * Builds the start page of the browser from one query of instrument lists, split by category.
 * Share CFD lists are taken out of the markets section and folded into a single item, which either
 * calls its own callback or opens the application page. Pressing another list passes its ID to the
 * caller. Until the lists have loaded, the categories are empty, so the headings of the two lower
 * sections stay hidden, and a failed load shows a banner with a retry.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TradingAccountType } from '~/app-shell/trading-config';
import { Divider, GridBasis, Icon, IconName, useLocale } from '~/design-system';
import { useOpenApplicationPage } from '../../components/promotions/useOpenApplicationPage';
import { useAccount } from '../../data/account/AccountProvider';
import {
  INSTRUMENT_LIST_ICONS,
  type InstrumentListId,
  instrumentListTranslationsMap,
  isShareCfdList,
} from '../../data/enumerations/instrumentLists';
import { useLoader } from '../../data/loader/loaders';
import { LoadFailedBanner } from '../../screen-kit/navigation/LoadFailedBanner';
import { AssetClassItem } from '../watchlists/AssetClassItem';
import { SelectorScrollView } from '../watchlists/SelectorScrollView';
import { UnlockButton } from '../watchlists/UnlockButton';
import { SectionHeader } from './SectionHeader';
import { TopCategoryTag } from './TopCategoryTag';
import { TrendingItem } from './TrendingItem';
import { useInstrumentListsByCategory } from './useInstrumentListsByCategory';

export type InstrumentBrowserDiscoverScrollProps = {
  onListPress: (listId: InstrumentListId) => void;
  onShareCfdsPress: () => void;
};

/**
 * Created once outside the component, so both dividers receive the same array on every render.
 */
const dividerMargin = [3, 0];

/** Instrument lists from the gateway in three sections: markets, trending lists and top categories. */
export const InstrumentBrowserDiscoverScroll = memo(function InstrumentBrowserDiscoverScroll({
  onListPress,
  onShareCfdsPress,
}: InstrumentBrowserDiscoverScrollProps) {
  const { lang } = useLocale();
  const lists = useInstrumentListsByCategory();
  // Covers only the first load. Once there is data, `isLoading` stays false during a refetch.
  useLoader(lists.isLoading);
  const trending = lists.getByCategory('TRENDING');
  const topCategories = lists.getByCategory('TOP_CATEGORIES');
  const getListName = (listId: InstrumentListId) => lang(instrumentListTranslationsMap[listId]);
  return (
    <SelectorScrollView>
      <SectionHeader title={lang('discover_markets')} paddingTop={3} />
      {lists.hasFailed && <LoadFailedBanner onRetry={lists.retry} />}
      {lists
        .getByCategory('DISCOVER_MARKETS')
        .filter((listId) => !isShareCfdList(listId))
        .map((listId) => (
          <AssetClassItem
            key={listId}
            title={getListName(listId)}
            icon={INSTRUMENT_LIST_ICONS[listId]}
            onPress={() => onListPress(listId)}
          />
        ))}
      <ShareCfdsItem markets={lists.getByCategory('DISCOVER_MARKETS')} onPress={onShareCfdsPress} />
      <Divider margin={dividerMargin} />
      {trending.length > 0 && <SectionHeader title={lang('trending')} paddingTop={2} />}
      {trending.map((listId) => (
        <TrendingItem
          key={listId}
          title={getListName(listId)}
          iconName={IconName.TradingPerformance}
          onPress={() => onListPress(listId)}
        />
      ))}
      <Divider margin={dividerMargin} />
      {topCategories.length > 0 && (
        <>
          <SectionHeader title={lang('top_categories')} paddingTop={2} />
          <View style={styles.tags}>
            {topCategories.map((listId) => (
              <TopCategoryTag key={listId} title={getListName(listId)} onPress={() => onListPress(listId)} />
            ))}
          </View>
        </>
      )}
    </SelectorScrollView>
  );
});

/**
 * List item that opens the share CFDs of all countries. If a KEL account has no access to them, the item opens the web
 * page for requesting access instead.
 */
function ShareCfdsItem({ markets, onPress }: { markets: readonly InstrumentListId[]; onPress: () => void }) {
  const { lang } = useLocale();
  const { type } = useAccount();
  // The text is the name of the tracked event, and a test expects it word for word.
  const unlock = useOpenApplicationPage('Action | Share CFDs apply from tab');
  // A single share CFD list is enough to show the normal item. The account type matters only if
  // there is none.
  if (markets.some(isShareCfdList)) {
    return (
      <AssetClassItem
        title={lang('equities')}
        icon={IconName.AssetClassStock}
        rightElement={<Icon name={IconName.ChevronRight} size={24} />}
        onPress={onPress}
      />
    );
  }
  // An empty array may just mean that the lists are still loading or have failed, which says
  // nothing about access. Without the length check, a KEL account would see the unlock item during
  // each first load. With `markets` empty the result is null, but with one list that is not a
  // share CFD list, a KEL account gets the unlock item.
  if (type !== TradingAccountType.KEL || markets.length === 0) return null;
  // The row and its button share one handler, so pressing either of them opens the page.
  return <AssetClassItem title={lang('equities')} onPress={unlock} action={<UnlockButton onPress={unlock} />} />;
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: GridBasis, margin: 2 * GridBasis },
});
