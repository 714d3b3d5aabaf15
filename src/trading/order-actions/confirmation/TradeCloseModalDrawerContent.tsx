import { OrderActionType, OrderType, type TextKey, useLocale } from '~/design-system';
import { PembloSideToOrderDirection } from '../../data/enumerations/conversions';
import { quantityText } from '../../data/formatting/quantityText';
import { volumeTexts } from '../../data/formatting/volumeTexts';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { type OrderConfirmationParams } from '../actions/OrderConfirmationParams';
import { ConfirmationLine, ConfirmationLines } from './ConfirmationLines';
import { OrderConfirm } from './OrderConfirm';
import { useAccept } from './useAccept';

type Props = OrderConfirmationParams & SheetProps;

/** Confirms that a trade is closed whole. */
export const TradeCloseModalDrawerContent = (params: Props) => (
  <TradeConfirm {...params} action={OrderActionType.Close} text="close_trade" />
);

/** Confirms that a part of a trade is closed. */
export const TradeReduceModalDrawerContent = (params: Props) => (
  <TradeConfirm {...params} action={OrderActionType.Reduce} text="reduce_trade" />
);

function TradeConfirm({ action, text, ...params }: Props & { action: OrderActionType; text: TextKey }) {
  const { quantity, side, name, symbol } = params;
  const { lang, num } = useLocale();
  const buttons = useAccept(params);
  const lots = lang(volumeTexts(symbol).closedAt, {
    count: Number(quantity),
    quantity: quantityText(quantity, params, num),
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
