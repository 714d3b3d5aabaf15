/*
 * Builds the text of an order confirmation and passes it to OrderConfirm together with the buttons
 * from useAccept. The same params supply the order to describe and the callbacks that drive those
 * buttons. A new market order is described by its quantity alone; every other combination also
 * names a price. Take profit and stop loss rows are there for each order type, the expiry row just
 * for non-market ones.
 */
import { OrderActionType, OrderType, type TextKey, useLocale } from '~/design-system';
import { isMarketOrder } from '../../data/calculations/orderUtilities';
import { formatNumericValue } from '../../data/formatting/amounts';
import { selectDependingOnSymbolType } from '../../data/formatting/symbols';
import { type SheetProps } from '../../frame/sheets/openSheet';
import { type OrderConfirmationParams } from '../actions/OrderConfirmationParams';
import { ConfirmationLine, ConfirmationLines } from './ConfirmationLines';
import { directionOf } from './directionOf';
import { ModalDrawerContentRowItem } from './ModalDrawerContentRowItem';
import { OrderConfirm } from './OrderConfirm';
import { useAccept } from './useAccept';

/** Confirms a new order, or the change of an order or trade. */
export function OrderConfirmModalDrawerContent(params: OrderConfirmationParams & SheetProps) {
  const { quantity, side, name, symbol, orderAction = OrderActionType.New, orderType = OrderType.Market } = params;
  // All order parameters may be missing. Without a displayPrecision, prices are formatted with
  // precision 0.
  const { price, displayPrecision = 0, takeProfit, stopLoss, expiry } = params.orderParameters ?? {};
  const { lang, num } = useLocale();
  const buttons = useAccept(params);

  const count = Number(quantity);
  const isMarket = isMarketOrder(orderType);
  const line = () => {
    if (isMarket && orderAction === OrderActionType.New) {
      const key = selectDependingOnSymbolType<TextKey>(symbol, {
        lots: 'lot_at_market_order_price',
        cfd: 'shareCfd_at_market_order_price',
        etf: 'etfCfd_at_market_order_price',
      });
      return lang(key, { count, quantity: num(quantity) });
    }
    // Reached by pending orders, and also by a market type whose action isn't New: changing an
    // open trade, for instance, shows its price here.
    const key = selectDependingOnSymbolType<TextKey>(symbol, {
      lots: 'x_lots_at_x',
      cfd: 'x_sharecfds_at_x',
      etf: 'x_etfcfds_at_x',
    });
    return lang(key, { count, quantity, price: num(price, displayPrecision) });
  };
  return (
    <OrderConfirm
      {...buttons}
      orderActionType={orderAction}
      orderType={orderType}
      orderDirection={directionOf(side)}
      instrumentDisplayName={name}
      content={
        <ConfirmationLines>
          <ConfirmationLine>{line()}</ConfirmationLine>
          <ModalDrawerContentRowItem
            label={lang('take_profit')}
            value={formatNumericValue(takeProfit, displayPrecision, num)}
          />
          <ModalDrawerContentRowItem
            label={lang('stop_loss')}
            value={formatNumericValue(stopLoss, displayPrecision, num)}
          />
          {!isMarket && <ModalDrawerContentRowItem label={lang('expiry')} value={expiry?.trim() || '-'} />}
        </ConfirmationLines>
      }
    />
  );
}
