/*
 * Provides two order ticket screens that take their common props and sheet handlers from
 * `useTicketProps`. They differ in the expiry selector, and only the first subscribes to prices
 * here and links to the screens for an open trade.
 */
import { type NativeStackScreenProps } from '@react-navigation/native-stack';
import { useSubscribeForInstruments } from '../../../data/prices/useSubscribeForInstruments';
import { withSafeArea } from '../../../screen-kit/device/withSafeArea';
import { screenComponents } from '../../navigation/screenComponents';
import { type MarginStackParamList } from '../../../screen-kit/navigation/routes';
import { allPriceFlags, useTicketProps } from '../../navigation/useTicketProps';
import { OrderScreenLayout } from '../../navigation/OrderScreenLayout';

type Props = NativeStackScreenProps<MarginStackParamList, 'Ticket'>;

/** Order ticket. Streams the instrument's price while it is open. */
export const Ticket = withSafeArea((screen: Props) => {
  const { navigation } = screen;
  // `props` also supplies the symbol for the subscription below, so this call has to come first.
  const { props, sheets } = useTicketProps(screen);
  useSubscribeForInstruments([props.symbol], allPriceFlags, 'TicketScreen');
  // `popBack: true` makes the modify and reduce screens return to this ticket when they close.
  // Without it, they would lead to the portfolio's open trades. The props written after the spread
  // win over any of the same name in it.
  return (
    <OrderScreenLayout>
      <screenComponents.Ticket
        {...props}
        onDisplayExpirySelectorModal={sheets.handleDisplayExpirySelector}
        onModifyTradePress={(tradeId) => navigation.navigate('ModifyTrade', { tradeId, popBack: true })}
        onReduceTradePress={(tradeId) => navigation.navigate('ReduceTrade', { tradeId, popBack: true })}
        onDisplayMarginRequiredInfoModal={sheets.handleDisplayMarginRequiredInfoModal}
      />
    </OrderScreenLayout>
  );
});

/**
 * Adds only an expiry selector to the common props, and it is a different sheet from the one
 * above.
 */
export const LegacyTicket = withSafeArea((screen: Props) => {
  const { props, sheets } = useTicketProps(screen);
  return (
    <OrderScreenLayout>
      <screenComponents.LegacyTicket
        {...props}
        onDisplayExpirySelectorModal={sheets.handleDisplayVintageExpirySelector}
      />
    </OrderScreenLayout>
  );
});
