import { type NativeStackScreenProps } from '@react-navigation/native-stack';
import { useSubscribeForInstruments } from '../../../data/prices/useSubscribeForInstruments';
import { withSafeArea } from '../../../screen-kit/device/withSafeArea';
import { contents } from '../../navigation/contents';
import { type MarginStackParamList } from '../../../screen-kit/navigation/routes';
import { useModalHandler } from '../../sheets/useModalHandler';
import { OrderScreen } from './OrderScreen';

type Props = NativeStackScreenProps<MarginStackParamList, 'Ticket'>;

/** What both forms of the ticket need to leave and to open their sheets. */
function useTicketProps({ navigation, route: { params } }: Props) {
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

const withEverything = { includeDailyChanges: true, includeHomeConversions: true, includeLastPrice: true };

/** The order ticket, with the live price of its instrument. */
export const Ticket = withSafeArea((screen: Props) => {
  const { navigation } = screen;
  const { props, sheets } = useTicketProps(screen);
  useSubscribeForInstruments([props.symbol], withEverything, 'TicketScreen');
  return (
    <OrderScreen>
      <contents.Ticket
        {...props}
        onDisplayExpirySelectorModal={sheets.handleDisplayExpirySelector}
        onModifyTradePress={(tradeId) => navigation.navigate('ModifyTrade', { tradeId, popBack: true })}
        onReduceTradePress={(tradeId) => navigation.navigate('ReduceTrade', { tradeId, popBack: true })}
        onDisplayMarginRequiredInfoModal={sheets.handleDisplayMarginRequiredInfoModal}
      />
    </OrderScreen>
  );
});

export const LegacyTicket = withSafeArea((screen: Props) => {
  const { props, sheets } = useTicketProps(screen);
  return (
    <OrderScreen>
      <contents.LegacyTicket {...props} onDisplayExpirySelectorModal={sheets.handleDisplayVintageExpirySelector} />
    </OrderScreen>
  );
});
