import { OrderActionType, OrderType, useLocale } from '~/design-system';
import { PembloSideToOrderDirection } from '../../data/enumerations/conversions';
import { quantityText } from '../../data/formatting/quantityText';
import { volumeTexts } from '../../data/formatting/volumeTexts';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { type OrderConfirmationParams } from '../actions/OrderConfirmationParams';
import { ConfirmationLine, ConfirmationLines } from './ConfirmationLines';
import { OrderConfirm } from './OrderConfirm';
import { useAccept } from './useAccept';

/** Confirms that a pending order is taken back. */
export function PendingOrderCancelModalDrawerContent(params: OrderConfirmationParams & SheetProps) {
  const { quantity, side, name, symbol, orderType = OrderType.Limit } = params;
  const { lang, num } = useLocale();
  const buttons = useAccept(params);
  const lots = lang(volumeTexts(symbol).amount, {
    amount: quantityText(quantity, params, num),
    count: Number(quantity),
  });
  return (
    <OrderConfirm
      {...buttons}
      orderActionType={OrderActionType.Close}
      orderType={orderType}
      orderDirection={PembloSideToOrderDirection[side]}
      instrumentDisplayName={name}
      content={
        <ConfirmationLines>
          <ConfirmationLine>{`${lang('cancel_order')}: ${lots}`}</ConfirmationLine>
        </ConfirmationLines>
      }
    />
  );
}
