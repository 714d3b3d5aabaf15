import { useState } from 'react';
import { useStore } from 'zustand';
import { DEFAULT_PIPS_DECIMALS, QuantityUnit } from '~/design-system';
import { OrderSummary } from '../../components/order-summary/OrderSummary';
import { distanceInPips } from '../../components/trade-summary/tradeFigures';
import { roundTo } from '../../data/calculations/decimal';
import { FALLBACK_PIP_LOCATION } from '../../data/calculations/pips';
import { useDebounce } from '../../data/common/useDebounce';
import { DEBOUNCE_MS } from '../../data/enumerations/trading';
import { useCurrentPrice } from '../../data/prices/usePrices';
import { useRiskManagementVisibility } from '../../risk-management/useRiskManagementVisibility';
import { LiveOrderHeader } from '../LiveOrderHeader';
import { useLocalOrder } from '../validation/useLocalOrder';
import { type ModifyOrderComponentProps } from './ModifyOrderComponent';
import { ModifyOrderForm } from './ModifyOrderForm';
import { createModifyOrderForm, priceIn } from './orderChanges';

/** The older design of the form of a pending order. */
export function VintageModifyOrderComponent({ onDisplayInstrumentInfoModal, ...form }: ModifyOrderComponentProps) {
  const { order, onNavigationGoBack } = form;
  const { id, instrument, side, type, quantity, takeProfit, stopLoss, expiryTime } = order;
  const { id: symbol, name, displayPrecision, minTradeSize, pipLocation = FALLBACK_PIP_LOCATION } = instrument;
  const [formStore$] = useState(createModifyOrderForm);
  const price = useStore(formStore$, (state) => priceIn(state, order));
  const currentPrice = useCurrentPrice(symbol, side);
  const { riskManagementVisiblity, setRiskManagementVisibility } = useRiskManagementVisibility({
    isRiskManagementEnabled: Boolean(takeProfit || stopLoss),
  });

  // From the order as it stands, not as it is being changed.
  const distance = distanceInPips(order.price, currentPrice, pipLocation);
  const typed = { amount: quantity, orderType: type, side, instrument };
  const { judge } = useLocalOrder({ ...typed, price });
  const shown = useLocalOrder({ ...typed, price: useDebounce(price, DEBOUNCE_MS) });
  return (
    <ModifyOrderForm
      {...form}
      formStore$={formStore$}
      judged={{ ...shown, judge }}
      currentPrice={currentPrice}
      showsLevels={riskManagementVisiblity}
      onShowLevels={setRiskManagementVisibility}
      header={
        <LiveOrderHeader
          symbol={symbol}
          instrumentDisplayName={name}
          onCancelPress={onNavigationGoBack}
          openInstrumentInfo={() => onDisplayInstrumentInfoModal({ symbol })}
        />
      }
      summary={
        <OrderSummary
          id={id}
          symbol={symbol}
          instrumentName={name}
          side={side}
          orderType={type}
          quantity={{ type: QuantityUnit.Lots, value: quantity }}
          minTradeSize={minTradeSize}
          entryPrice={price ?? 0}
          currentPrice={currentPrice}
          distance={distance === undefined ? undefined : roundTo(distance, DEFAULT_PIPS_DECIMALS)}
          takeProfitPrice={takeProfit || undefined}
          stopLossPrice={stopLoss || undefined}
          expiryDate={expiryTime}
          precision={displayPrecision}
          hideTrailingStopPrice
        />
      }
    />
  );
}
