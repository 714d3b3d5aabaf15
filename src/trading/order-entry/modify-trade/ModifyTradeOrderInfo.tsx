import { OrderInfoType, OrderType, QuantityType, QuantityUnit, TooltipPlacement } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { calculatePrecision } from '../../data/calculations/orderUtilities';
import { useOrderCalculations } from '../../data/calculations/useOrderCalculations';
import { type TradeDirection, TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { OrderQuantity } from '../../order-controls/metrics/OrderQuantity';
import { OrderInfoTemplate } from '../../order-controls/OrderInfoTemplate';

type Props = {
  quantity: number;
  /** At which the trade was opened. */
  price: number;
  direction: TradeDirection;
  instrument: InstrumentDetails;
};

/** The quantity of an open trade, and what it was worth when it was opened. */
export function ModifyTradeOrderInfo({ quantity, price, direction, instrument }: Props) {
  const { currency } = useAccount();
  const { id: symbol, minTradeSize } = instrument;
  const { onePipValue, tradeValue } = useOrderCalculations({
    amount: quantity,
    price,
    side: TradeDirectionToPembloSide[direction],
    instrument,
  });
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
