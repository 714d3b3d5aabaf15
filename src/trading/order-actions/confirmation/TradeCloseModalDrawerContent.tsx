/*
 * Builds the sheets for closing and for reducing a trade. Both exports wrap the same component and
 * differ only in the action and the label, so a change to the body affects both. The order type
 * given to `OrderConfirm` is fixed to market, which makes the accept button repeat the title.
 */
import { type MessageKey, OrderActionType, OrderType, useLocale } from '~/design-system';
import { PembloSideToOrderDirection } from '../../data/enumerations/conversions';
import { formatQuantity } from '../../data/formatting/formatQuantity';
import { getVolumeMessageKeys } from '../../data/formatting/getVolumeMessageKeys';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { type OrderConfirmationParams } from '../actions/OrderConfirmationParams';
import { ConfirmationLine, ConfirmationLines } from './ConfirmationLines';
import { OrderConfirm } from './OrderConfirm';
import { useConfirmationButtonProps } from './useConfirmationButtonProps';

type Props = OrderConfirmationParams & SheetProps;

export const TradeCloseModalDrawerContent = (params: Props) => (
  <TradeConfirmation {...params} action={OrderActionType.Close} text="close_trade" />
);

export const TradeReduceModalDrawerContent = (params: Props) => (
  <TradeConfirmation {...params} action={OrderActionType.Reduce} text="reduce_trade" />
);

/**
 * `action` and `text` are taken out first, so that `params` holds only what the sheet was opened
 * with when it goes to the button hook and `formatQuantity`.
 */
function TradeConfirmation({ action, text, ...params }: Props & { action: OrderActionType; text: MessageKey }) {
  const { quantity, side, name, symbol } = params;
  const { lang, num } = useLocale();
  const buttons = useConfirmationButtonProps(params);
  // The market price gets a line of its own below instead of a place in this message. `lots` is
  // trimmed before it's joined to the label, so that whitespace at its ends doesn't show.
  const lots = lang(getVolumeMessageKeys(symbol).closedAt, {
    count: Number(quantity),
    quantity: formatQuantity(quantity, params, num),
    price: '',
  });
  return (
    <OrderConfirm
      {...buttons}
      orderActionType={action}
      orderType={OrderType.Market}
      orderDirection={PembloSideToOrderDirection[side]}
      instrumentDisplayName={name}
      content={
        <ConfirmationLines>
          <ConfirmationLine>{`${lang(text)}: ${lots.trim()}`}</ConfirmationLine>
          <ConfirmationLine>{lang('market_price')}</ConfirmationLine>
        </ConfirmationLines>
      }
    />
  );
}
