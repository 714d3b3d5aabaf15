/*
 * Shows the size and value of the open trade in the order info layout. The quantity control is
 * disabled because this form can't change a trade's size.
 */
import { OrderInfoType, OrderType, QuantityType, QuantityUnit, TooltipPlacement } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { calculatePrecision } from '../../data/calculations/orderUtilities';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { OrderQuantity } from '../../order-controls/metrics/OrderQuantity';
import { OrderInfoTemplate } from '../../order-controls/OrderInfoTemplate';

type Props = {
  quantity: number;
  instrument: Pick<InstrumentDetails, 'id' | 'minTradeSize'>;
  onePipValue?: number;
  tradeValue?: number;
};

export function ModifyTradeOrderInfo({ quantity, instrument, onePipValue, tradeValue }: Props) {
  const { currency } = useAccount();
  const { id: symbol, minTradeSize } = instrument;
  // The order type is fixed to market, as for the other parts of this form. The number of decimals
  // of the quantity is derived from the smallest trade size, and `onePipValue` and `tradeValue`
  // are passed through even while they are undefined, which is the case for the pip value in
  // `LegacyModifyTrade`.
  return (
    <OrderInfoTemplate
      orderType={OrderType.Market}
      orderQuantity={
        <OrderQuantity
          disabled
          value={quantity}
          quantityType={QuantityType.Volume}
          quantityUnit={QuantityUnit.Lots}
          orderInfoType={OrderInfoType.TradeValue}
          orderType={OrderType.Market}
          currency={currency}
          precision={calculatePrecision(minTradeSize, symbol)}
          symbol={symbol}
          pipValue={onePipValue}
          tradeValue={tradeValue}
          minimumTradeSize={minTradeSize}
          tooltipPlacement={TooltipPlacement.Top}
        />
      }
    />
  );
}
