/*
 * Asks the user to confirm cancelling a pending order. It passes the `Close` action to
 * `OrderConfirm`, which words the dialog as a cancellation as long as the order type isn't a
 * market one. The body is a single line made of the cancel label and the volume.
 */
import { OrderActionType, OrderType, useLocale } from '~/design-system';
import { PembloSideToOrderDirection } from '../../data/enumerations/conversions';
import { formatQuantity } from '../../data/formatting/formatQuantity';
import { getVolumeMessageKeys } from '../../data/formatting/getVolumeMessageKeys';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { type OrderConfirmationParams } from '../actions/OrderConfirmationParams';
import { ConfirmationLine, ConfirmationLines } from './ConfirmationLines';
import { OrderConfirm } from './OrderConfirm';
import { useConfirmationButtonProps } from './useConfirmationButtonProps';

export function PendingOrderCancelModalDrawerContent(params: OrderConfirmationParams & SheetProps) {
  // The default must not be a market type, because `OrderConfirm` would then use the title and
  // button label for closing at market.
  const { quantity, side, name, symbol, orderType = OrderType.Limit } = params;
  const { lang, num } = useLocale();
  const buttons = useConfirmationButtonProps(params);
  // `count` is passed as a plain number, separately from `amount`, which is already formatted for
  // display.
  const lots = lang(getVolumeMessageKeys(symbol).amount, {
    amount: formatQuantity(quantity, params, num),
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
