import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useTheme } from '~/design-system';
import { navigationStore$, useNavigationStoreValue } from '../../data/navigation/navigationStore';
import { useIsPromotionOver } from '../../data/promotions/usePromotions';
import { screenComponents } from '../navigation/screenComponents';
import { type OpenTicket } from '../../markets/lists/InstrumentListProps';
import { type HomeTabNavigation } from '../../screen-kit/navigation/routes';

const { FavouriteInstruments, AssetClassInstruments, SharesCFDsPromo, EtfCfdsPromo } = screenComponents;

/** Instruments tab. Shows the list that the user has selected in the header. */
export function Instruments() {
  const { colors } = useTheme();
  return (
    <View style={{ flex: 1, backgroundColor: colors.background }}>
      <SelectedWatchlist />
    </View>
  );
}

function SelectedWatchlist() {
  const navigation = useNavigation<HomeTabNavigation>();
  const { name: lastActiveScreen } = useRoute();
  const selectedWatchlist = useNavigationStoreValue('selectedWatchlist');
  const openTicket: OpenTicket = (symbol, name, side) =>
    navigation.navigate('Ticket', { symbol, name, side, lastActiveScreen });

  if (selectedWatchlist === 'SHARES_CFDS_PROMO' || selectedWatchlist === 'ETF_CFDS_PROMO')
    return <SelectedPromotion promotion={selectedWatchlist} />;
  if (selectedWatchlist === 'FAVOURITES') return <FavouriteInstruments onInstrumentRatePress={openTicket} />;
  return (
    <AssetClassInstruments
      key={selectedWatchlist}
      assetClass={selectedWatchlist}
      isFocused
      onInstrumentRatePress={openTicket}
    />
  );
}

/**
 * Page that promotes an asset class. Switches to the favourites when the promotion no longer applies to the account.
 */
function SelectedPromotion({ promotion }: { promotion: 'SHARES_CFDS_PROMO' | 'ETF_CFDS_PROMO' }) {
  const isOver = useIsPromotionOver(promotion);
  useEffect(() => {
    if (isOver) navigationStore$.setState({ selectedWatchlist: 'FAVOURITES' });
  }, [isOver]);
  return promotion === 'SHARES_CFDS_PROMO' ? <SharesCFDsPromo /> : <EtfCfdsPromo />;
}
