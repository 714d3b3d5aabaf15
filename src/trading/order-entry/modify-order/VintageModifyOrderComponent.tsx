/*
 * Connects a pending order to the shared modify form and supplies the header and summary of this
 * design. It creates the form store, derives the edited price from it and validates that price
 * twice: at once for the check the form can call, and after a delay for the messages it displays.
 * The live market price feeds the summary, the distance and the form's refresh button.
 */
import { useState } from 'react';
import { useStore } from 'zustand';
import { DEFAULT_PIPS_DECIMALS, QuantityUnit } from '~/design-system';
import { OrderSummary } from '../../components/order-summary/OrderSummary';
import { getPipsDistance } from '../../components/trade-summary/tradeCalculations';
import { roundToDecimals } from '../../data/calculations/decimal';
import { FALLBACK_PIP_LOCATION } from '../../data/calculations/pips';
import { useDebounce } from '../../data/common/useDebounce';
import { DEBOUNCE_MS } from '../../data/enumerations/trading';
import { useCurrentPrice } from '../../data/prices/usePrices';
import { useRiskManagementVisibility } from '../../risk-management/useRiskManagementVisibility';
import { LiveOrderHeader } from '../LiveOrderHeader';
import { useLocalOrderValidation } from '../validation/useLocalOrderValidation';
import { type ModifyOrderComponentProps } from './ModifyOrderComponent';
import { ModifyOrderForm } from './ModifyOrderForm';
import { createModifyOrderFormStore, getEditedPrice } from './modifyOrderFormStore';

/** Form for changing a pending order, in the older design. */
export function VintageModifyOrderComponent({ onDisplayInstrumentInfoModal, ...form }: ModifyOrderComponentProps) {
  const { order, onNavigationGoBack } = form;
  const { id, instrument, side, type, quantity, takeProfit, stopLoss, expiryTime } = order;
  const { id: symbol, name, displayPrecision, minTradeSize, pipLocation = FALLBACK_PIP_LOCATION } = instrument;
  // The factory is passed, not called, so React runs it only for the first render. The store and
  // the user's edits then last as long as the component stays mounted.
  const [formStore$] = useState(createModifyOrderFormStore);
  const price = useStore(formStore$, (state) => getEditedPrice(state, order));
  const currentPrice = useCurrentPrice(symbol, side);
  // Levels count as enabled if at least one of them is set; null, undefined and 0 all count as not
  // set.
  const { riskManagementVisiblity, setRiskManagementVisibility } = useRiskManagementVisibility({
    isRiskManagementEnabled: Boolean(takeProfit || stopLoss),
  });

  // Distance between the market price and the order's saved price, not the price being edited.
  const distance = getPipsDistance(order.price, currentPrice, pipLocation);
  // Shared by both validations, so that they can differ only in the price.
  const orderInput = { amount: quantity, orderType: type, side, instrument };
  // Uses the latest price, so a check made right after typing doesn't judge an outdated value.
  const { validateOrder } = useLocalOrderValidation({ ...orderInput, price });
  // If 1.2 becomes 1.25 within `DEBOUNCE_MS`, the messages still describe the earlier price while
  // `validateOrder` already checks 1.25.
  const debouncedOrder = useLocalOrderValidation({ ...orderInput, price: useDebounce(price, DEBOUNCE_MS) });
  // `validateOrder` is spread in last to replace the debounced one. In the summary, an empty price
  // field appears as an entry price of 0, and levels of 0 or null are passed as undefined.
  return (
    <ModifyOrderForm
      {...form}
      formStore$={formStore$}
      validatedOrder={{ ...debouncedOrder, validateOrder }}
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
          distance={distance === undefined ? undefined : roundToDecimals(distance, DEFAULT_PIPS_DECIMALS)}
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
