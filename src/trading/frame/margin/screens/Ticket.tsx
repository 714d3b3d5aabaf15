import { type NativeStackScreenProps } from '@react-navigation/native-stack';
import { useSubscribeForInstruments } from '../../../data/prices/useSubscribeForInstruments';
import { withSafeArea } from '../../../screen-kit/device/withSafeArea';
import { contents } from '../../navigation/contents';
import { type MarginStackParamList } from '../../../screen-kit/navigation/routes';
import { useTicketProps, withEverything } from '../../navigation/useTicketProps';
import { OrderScreen } from '../../navigation/OrderScreen';

type Props = NativeStackScreenProps<MarginStackParamList, 'Ticket'>;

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
