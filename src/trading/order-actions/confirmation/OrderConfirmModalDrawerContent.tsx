/*
 * Builds the confirmation sheet for placing or changing an order. The order parameters become a
 * volume line, rows for take profit and stop loss and, unless it's a market order, an expiry row,
 * all handed to `OrderConfirm` as its content. The button state comes from
 * `useConfirmationButtonProps`, which disables the accept button after the first press and passes
 * on the callback that closes the sheet.
 */
import { DEFAULT_INSTRUMENT_PRECISION, OrderActionType, OrderType, useLocale } from '~/design-system';
import { isMarketOrder } from '../../data/calculations/orderUtilities';
import { PembloSideToOrderDirection } from '../../data/enumerations/conversions';
import { formatNumericValue } from '../../data/formatting/amounts';
import { getVolumeMessageKeys } from '../../data/formatting/getVolumeMessageKeys';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { type OrderConfirmationParams } from '../actions/OrderConfirmationParams';
import { ConfirmationLine, ConfirmationLines } from './ConfirmationLines';
import { ModalDrawerContentRowItem } from './ModalDrawerContentRowItem';
import { OrderConfirm } from './OrderConfirm';
import { useConfirmationButtonProps } from './useConfirmationButtonProps';

/** Confirmation sheet for a new order, or for changes to an order or trade. */
export function OrderConfirmModalDrawerContent(params: OrderConfirmationParams & SheetProps) {
  // If neither the action nor the order type is given, the sheet describes a new market order.
  const { quantity, side, name, symbol, orderAction = OrderActionType.New, orderType = OrderType.Market } = params;
  // Without order parameters, all four values are undefined. A missing or blank expiry is shown as
  // `-`, and runs of whitespace inside it are collapsed to one space.
  const { price, takeProfit, stopLoss, expiry } = params.orderParameters ?? {};
  // `??` replaces null as well as undefined but keeps a precision of 0, which `||` would turn into
  // the default.
  const displayPrecision = params.orderParameters?.displayPrecision ?? DEFAULT_INSTRUMENT_PRECISION;
  const { lang, num } = useLocale();
  const buttons = useConfirmationButtonProps(params);

  const count = Number(quantity);
  const isMarket = isMarketOrder(orderType);
  const { atMarket, atPrice } = getVolumeMessageKeys(symbol);
  // Only a new market order is described without a price. Changes to an existing trade take the
  // second branch, as do all orders that aren't market orders. With a quantity of 1, a price of
  // 1.08521 and a precision of 3, that branch gives "1 Lot at 1.085".
  const line =
    isMarket && orderAction === OrderActionType.New
      ? lang(atMarket, { count, quantity: num(quantity) })
      : lang(atPrice, { count, quantity, price: num(price, displayPrecision) });
  return (
    <OrderConfirm
      {...buttons}
      orderActionType={orderAction}
      orderType={orderType}
      orderDirection={PembloSideToOrderDirection[side]}
      instrumentDisplayName={name}
      content={
        <ConfirmationLines>
          <ConfirmationLine>{line}</ConfirmationLine>
          <ModalDrawerContentRowItem
            label={lang('take_profit')}
            value={formatNumericValue(takeProfit, displayPrecision, num)}
          />
          <ModalDrawerContentRowItem
            label={lang('stop_loss')}
            value={formatNumericValue(stopLoss, displayPrecision, num)}
          />
          {!isMarket && (
            <ModalDrawerContentRowItem label={lang('expiry')} value={expiry?.trim().replace(/\s+/g, ' ') || '-'} />
          )}
        </ConfirmationLines>
      }
    />
  );
}
