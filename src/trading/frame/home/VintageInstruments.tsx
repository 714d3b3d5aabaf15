import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { IconName, useLocale } from '~/design-system';
import {
  assetClassesMap,
  assetClassesTranslationsMap,
  type AvailableAssetClasses,
} from '../../data/enumerations/assetClasses';
import { useFlag } from '../../data/flags/useFlag';
import { useLoader } from '../../data/loader/loaders';
import {
  useInstrumentsCategoriesQuery,
  useShouldShowCFDsPromo,
  useShouldShowEtfCfdsPromo,
} from '../../data/promotions/usePromotions';
import { type OpenTicket } from '../../markets/lists/InstrumentListProps';
import { ListLoadError } from '../../markets/lists/ListLoadError';
import { type HomeTabNavigation } from '../../screen-kit/navigation/routes';
import { screenComponents } from '../navigation/screenComponents';
import { TabbedPages, TabPage } from './TabbedPages';

/** Instruments tab in the older design, with pages for the favourites, the account's asset classes and promotions. */
export function VintageInstruments() {
  const { data, error, isFetching, refetch } = useInstrumentsCategoriesQuery();
  useLoader(isFetching);
  const { lang } = useLocale();
  const promotions = usePromotionPages();
  const [selected, setSelected] = useState(0);
  if (!data) return error && !isFetching ? <ListLoadError onRetry={() => void refetch()} /> : null;

  const assetClassPages = data.availableAssetClasses.map((assetClass) => {
    const key = assetClassesTranslationsMap[assetClass];
    return { key, label: lang(key) || assetClass, page: <InstrumentsPage assetClass={assetClass} /> };
  });
  const favouritesPage = { key: 'favourites', label: lang('favourites'), page: <InstrumentsPage /> };
  const pages = [favouritesPage, ...assetClassPages, ...promotions];
  return (
    <TabbedPages
      tabs={pages}
      selected={selected}
      onSelect={setSelected}
      event="View | Instruments List"
      property="assetClass"
      aria-label={lang('instruments')}
    >
      {pages.map(({ key, page }, index) => (
        <TabPage key={key} isFocused={index === selected}>
          {page}
        </TabPage>
      ))}
    </TabbedPages>
  );
}

/**
 * Shows the instruments of an asset class, or the favourites if `assetClass` is omitted. A flag selects the data
 * source.
 */
function InstrumentsPage({ assetClass }: { assetClass?: AvailableAssetClasses }) {
  const navigation = useNavigation<HomeTabNavigation>();
  const { name: lastActiveScreen } = useRoute();
  const isRest = useFlag('restInstruments');
  const openTicket: OpenTicket = (symbol, name, side) =>
    navigation.navigate('Ticket', { symbol, name, side, lastActiveScreen });
  const listProps = { isFocused: true, onInstrumentRatePress: openTicket };

  if (!assetClass) {
    const Favourites = isRest ? screenComponents.FavouriteInstruments : screenComponents.LegacyFavouriteInstruments;
    return <Favourites {...listProps} />;
  }
  if (isRest) return <screenComponents.AssetClassInstruments {...listProps} assetClass={assetClass} />;
  return <screenComponents.LegacyAssetClassInstruments {...listProps} assetClass={assetClassesMap(assetClass)} />;
}

/** Returns promotion pages for asset classes that the account doesn't have yet, but that the user can apply for. */
function usePromotionPages() {
  const { lang } = useLocale();
  const { SharesCFDsPromo, EtfCfdsPromo } = screenComponents;
  const shares = {
    key: 'sharesCFDsPromo',
    label: lang('equities'),
    iconName: IconName.Locked,
    page: <SharesCFDsPromo />,
  };
  const etfs = { key: 'etfCfdsPromo', label: lang('etfs'), iconName: IconName.Locked, page: <EtfCfdsPromo /> };
  return [useShouldShowCFDsPromo() && shares, useShouldShowEtfCfdsPromo() && etfs].filter((page) => page !== false);
}
