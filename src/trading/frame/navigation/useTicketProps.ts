import { type MarginStackParamList, type SharedNavigation } from '../../screen-kit/navigation/routes';
import { useModalHandler } from '../sheets/useModalHandler';

type Props = {
  navigation: SharedNavigation & {
    navigate: (route: 'FullScreenChart', params: MarginStackParamList['FullScreenChart']) => void;
  };
  route: { params: MarginStackParamList['Ticket'] };
};

/** What every form of the ticket needs to leave and to open their sheets. */
export function useTicketProps({ navigation, route: { params } }: Props) {
  const { symbol, name, side, lastActiveScreen } = params;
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
  return { props, sheets };
}

/** What a screen asks of its instrument's prices. */
export const allPriceFlags = { includeDailyChanges: true, includeHomeConversions: true, includeLastPrice: true };
