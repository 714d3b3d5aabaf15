/*
 * Turns a ticket route's params and navigation into the props that tickets share. The sheet
 * handlers come from `useModalHandler`, which gets the same navigation and the route's last active
 * screen; only the full-screen chart is opened here directly.
 */
import { type MarginStackParamList, type SharedNavigation } from '../../screen-kit/navigation/routes';
import { useModalHandler } from '../sheets/useModalHandler';

type Props = {
  navigation: SharedNavigation & {
    navigate: (route: 'FullScreenChart', params: MarginStackParamList['FullScreenChart']) => void;
  };
  route: { params: MarginStackParamList['Ticket'] };
};

/** Returns the props shared by all tickets: the instrument, and callbacks for going back and opening sheets. */
export function useTicketProps({ navigation, route: { params } }: Props) {
  const { symbol, name, side, lastActiveScreen } = params;
  // `lastActiveScreen` goes only to the sheet handlers and isn't among the ticket's props.
  const sheets = useModalHandler({ navigation, lastActiveScreen });
  const props = {
    symbol,
    name,
    side,
    onDisplayFullScreenChart: () => navigation.navigate('FullScreenChart', { symbol, source: 'Order ticket' }),
    onNavigationGoBack: sheets.handleNavigationGoBack,
    onDisplayOrderErrorModal: sheets.handleDisplayOrderError,
    onDisplayConfirmationModal: sheets.handleDisplayConfirmationModal,
    onDisplayCandleIntervalSelectorModal: sheets.handleDisplayCandleIntervalSelector,
    onDisplayInstrumentInfoModal: sheets.handleDisplayInstrumentInfoModal,
  };
  // The handlers are returned next to the props, so a ticket can also use ones that aren't mapped
  // above.
  return { props, sheets };
}

/** Price data that order screens need. */
export const allPriceFlags = { includeDailyChanges: true, includeHomeConversions: true, includeLastPrice: true };
