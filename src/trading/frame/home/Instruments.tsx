import { useNavigation, useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { useTheme } from '~/design-system';
import { useNavigationChoice } from '../../data/navigation/navigationStore';
import { contents } from '../navigation/contents';
import { type OpenTicket } from '../../markets/lists/InstrumentListProps';
import { type HomeTabNavigation } from '../../screen-kit/navigation/routes';

const { FavouriteInstruments, AssetClassInstruments, SharesCFDsPromo, EtfCfdsPromo } = contents;

/** The instruments tab: the list that the user picked in the header. */
export function Instruments() {
  const { colors } = useTheme();
  return (
    <View style={{ flex: 1, backgroundColor: colors.background }}>
      <PickedList />
    </View>
  );
}

function PickedList() {
  const navigation = useNavigation<HomeTabNavigation>();
  const { name: lastActiveScreen } = useRoute();
  const picked = useNavigationChoice('selectedWatchlist');
  const openTicket: OpenTicket = (symbol, name, side) =>
    navigation.navigate('Ticket', { symbol, name, side, lastActiveScreen });

  if (picked === 'SHARES_CFDS_PROMO') return <SharesCFDsPromo />;
  if (picked === 'ETF_CFDS_PROMO') return <EtfCfdsPromo />;
  if (picked === 'FAVOURITES') return <FavouriteInstruments onInstrumentRatePress={openTicket} />;
  return <AssetClassInstruments key={picked} assetClass={picked} isFocused onInstrumentRatePress={openTicket} />;
}
