/*
 * Shows the list of coins and opens a ticket when a rate is pressed. One set of list props serves
 * both list components, so a change to it affects both. The `restInstruments` flag picks the
 * component, and `currentDesign` decides about the cards and the provider.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { useFlag } from '../../data/flags/useFlag';
import { type OpenTicket } from '../../markets/lists/InstrumentListProps';
import { type HomeTabNavigation } from '../../screen-kit/navigation/routes';
import { InstrumentRate } from '../../spot/instruments/InstrumentRate';
import { InstrumentsListFooter } from '../../spot/instruments/InstrumentsListFooter';
import { HeldCoinsProvider } from '../../spot/instruments/HeldCoinsProvider';
import { screenComponents } from '../navigation/screenComponents';

/** Instruments tab for spot accounts, with the available coins. */
export function Instruments() {
  const navigation = useNavigation<HomeTabNavigation>();
  // Sent with the ticket, so that the ticket knows which screen it was opened from.
  const { name: lastActiveScreen } = useRoute();
  const openTicket: OpenTicket = (symbol, name, side) =>
    navigation.navigate('Ticket', { symbol, name, side, lastActiveScreen });
  const hasCards = useFlag('currentDesign');
  const list = {
    hasCards,
    isFocused: true,
    onInstrumentRatePress: openTicket,
    ListRateComponent: InstrumentRate,
    ListFooterComponent: InstrumentsListFooter,
  };
  // This hook call is the last one in the component; a hook placed below would be skipped whenever
  // the function returns here.
  if (!useFlag('restInstruments'))
    return <screenComponents.LegacyAssetClassInstruments {...list} assetClass={['CRYPTO']} />;
  const coins = <screenComponents.AssetClassInstruments {...list} assetClass="CRYPTO" />;
  // Only the list without cards is wrapped in the provider.
  return hasCards ? coins : <HeldCoinsProvider>{coins}</HeldCoinsProvider>;
}
