/*
 * Gathers what ModifyOrderForm needs around an order: validation, the current price, the market
 * state and whether the levels are shown. The component owns one form store for its lifetime, and
 * the price edited there goes to both the validation and the summary. A new order prop therefore
 * changes the figures underneath without discarding the edits.
 */
import { useState } from 'react';
import { useStore } from 'zustand';
import { TradeDirectionHeader } from '../../components/trade-direction-header/TradeDirectionHeader';
import { formatLongName } from '../../data/formatting/names';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type useOrderData } from '../../data/portfolio/usePortfolioOrders';
import { useCurrentPrice } from '../../data/prices/usePrices';
import { useHasBeenTrue } from '../../risk-management/useHasBeenTrue';
import { InstrumentTradeSummary } from '../modify-screen/InstrumentTradeSummary';
import { useLocalOrderValidation } from '../validation/useLocalOrderValidation';
import { ModifyOrderForm, type ModifyOrderFormProps } from './ModifyOrderForm';
import { createModifyOrderFormStore, getEditedPrice } from './modifyOrderFormStore';

/**
 * Taken from what useOrderData returns, without the case in which there is no data.
 */
type ModifyOrderData = NonNullable<ReturnType<typeof useOrderData>['data']>;

export type ModifyOrderComponentProps = Omit<ModifyOrderFormProps, 'order' | 'formStore$'> & {
  order: ModifyOrderData;
  onDisplayInstrumentInfoModal: (props: { symbol: string }) => void;
};

/** Form for changing a pending order, in the current design. */
export function ModifyOrderComponent({ onDisplayInstrumentInfoModal, ...form }: ModifyOrderComponentProps) {
  const { order, onNavigationGoBack } = form;
  const { instrument, side, type, quantity } = order;
  const { id: symbol, name } = instrument;
  const [formStore$] = useState(createModifyOrderFormStore);
  // Selects just the price, so edits to other fields don't render this component through this
  // subscription.
  const price = useStore(formStore$, (state) => getEditedPrice(state, order));
  // Once the order has had a take profit or stop loss, the fields stay visible until the user hides them.
  const hadLevels = useHasBeenTrue(Boolean(order.takeProfit || order.stopLoss));
  // Hooks are called inside these props, which works only as long as this element is returned on
  // every render; don't put it behind a condition. For the levels, the user's own choice wins: a
  // stored false hides them even if hadLevels is true, and hadLevels decides only while no choice
  // is stored.
  return (
    <ModifyOrderForm
      {...form}
      formStore$={formStore$}
      validatedOrder={useLocalOrderValidation({ amount: quantity, price, orderType: type, side, instrument })}
      currentPrice={useCurrentPrice(symbol, side)}
      showsLevels={useStore(formStore$, (state) => state.riskManagementVisibility ?? hadLevels)}
      onShowLevels={(isVisible) => formStore$.setState({ riskManagementVisibility: isVisible })}
      header={
        <TradeDirectionHeader
          instrumentDisplayName={name}
          isTradeable={useIsMarketOpen(symbol)}
          symbol={symbol}
          onCancelPress={onNavigationGoBack}
          openInstrumentInfo={() => onDisplayInstrumentInfoModal({ symbol })}
        />
      }
      summary={
        <InstrumentTradeSummary
          isOrderTicket
          instrument={instrument}
          subject={order}
          instrumentName={formatLongName(name)}
          openPrice={price}
        />
      }
    />
  );
}
