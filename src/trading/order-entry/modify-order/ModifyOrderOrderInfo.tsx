/*
 * Shows the quantity of a pending order as a disabled field, next to an editable price and expiry.
 * Both editable values are read from the form store and fall back to the order while they are
 * untouched. Typing, the refresh button and the expiry selector only write to the store, so
 * nothing here sends the change. Messages and trade value come from `validatedOrder`, which the
 * parent supplies.
 */
import { type Ref } from 'react';
import { type TextInput } from 'react-native';
import { useStore } from 'zustand';
import { Box, OrderInfoType, QuantityType, QuantityUnit, TooltipPlacement, useLocale } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { calculatePrecision } from '../../data/calculations/orderUtilities';
import { useDisplayExpiryText } from '../../data/calculations/useDisplayExpiryText';
import { PembloSideToOrderDirection } from '../../data/enumerations/conversions';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { VintageOrderExpiry } from '../../order-controls/expiry/VintageOrderExpiry';
import { OrderQuantity } from '../../order-controls/metrics/OrderQuantity';
import {
  OrderExpiryContainer,
  OrderInfoMainWrapper,
  OrderQuantityContainer,
} from '../../order-controls/orderInfoLayout';
import { type ValidatedOrder } from '../validation/useLocalOrderValidation';
import { type EditableOrder, getEditedPrice, type ModifyOrderFormStore } from './modifyOrderFormStore';

type Props = {
  /** Ref for the price input. */
  ref?: Ref<TextInput>;
  formStore$: ModifyOrderFormStore;
  order: EditableOrder;
  validatedOrder: ValidatedOrder;
  /** Price filled in by the refresh button. Undefined if there is no price yet. */
  currentPrice?: number;
  /**
   * Opens the selector outside this component, which gets its results back through the callbacks
   * passed in the call.
   */
  onDisplayExpirySelectorModal: DisplayExpirySelector;
};

/** Read-only quantity, with fields for the price and the expiry. */
export function ModifyOrderOrderInfo({
  ref,
  formStore$,
  order,
  validatedOrder,
  currentPrice,
  onDisplayExpirySelectorModal,
}: Props) {
  const { lang } = useLocale();
  const { currency } = useAccount();
  const displayExpiryText = useDisplayExpiryText();
  const { instrument, quantity, side, type: orderType, expiryTime } = order;
  const { id: symbol, displayPrecision, minTradeSize } = instrument;
  // The input shows this derived price, not the raw store value. Clearing the input must store
  // `null`, because undefined means untouched and would bring the order's price straight back.
  const price = useStore(formStore$, (form) => getEditedPrice(form, order));
  // Undefined until the user picks an expiry. Until then, the text and the preselected choice are
  // derived from the order's `expiryTime`.
  const expiry = useStore(formStore$, (form) => form.expiry);
  const expirySelectorVisible = useStore(formStore$, (form) => form.expirySelectorVisible);

  // Each `setState` below merges into the store, so writing the price leaves a chosen expiry
  // intact and vice versa. The refresh button does nothing while `currentPrice` is undefined or 0.
  return (
    <OrderInfoMainWrapper>
      <OrderQuantityContainer>
        <OrderQuantity
          disabled
          value={quantity}
          quantityType={QuantityType.Volume}
          quantityUnit={QuantityUnit.Lots}
          orderInfoType={OrderInfoType.TradeValue}
          orderType={orderType}
          currency={currency}
          precision={calculatePrecision(minTradeSize, symbol)}
          symbol={symbol}
          pipValue={validatedOrder.onePipValue}
          tradeValue={validatedOrder.tradeValue}
          minimumTradeSize={minTradeSize}
          message={validatedOrder.volumeMessage}
          tooltipPlacement={TooltipPlacement.Top}
        />
      </OrderQuantityContainer>
      <OrderExpiryContainer>
        <Box margin={[2.5, 0, 1]}>
          <VintageOrderExpiry
            ref={ref}
            value={price}
            onChange={(next) => formStore$.setState({ price: next ?? null })}
            onRefreshButtonPress={() => currentPrice && formStore$.setState({ price: currentPrice })}
            orderDirection={PembloSideToOrderDirection[side]}
            precision={displayPrecision}
            showTrailingZeros
            message={price ? validatedOrder.priceMessage : lang('price_missing')}
            tooltipPlacement={TooltipPlacement.Top}
            selectedExpiryDuration={displayExpiryText(expiry, expiryTime)}
            isExpirySelectorVisible={expirySelectorVisible}
            onChevronPress={() => {
              // Set before the selector is opened. The flag stays true until the selector calls
              // `hideExpirySelector`, so every way of closing it has to call that.
              formStore$.setState({ expirySelectorVisible: true });
              // A choice already made in this form is preselected first. If there is none and the
              // order has no `expiryTime`, 'NoExpiry' is preselected.
              onDisplayExpirySelectorModal({
                // Stores the choice without closing the selector; `hideExpirySelector` does that
                // separately.
                handleExpiryChange: (choice) => formStore$.setState({ expiry: choice }),
                selectedExpiryDate: expiry ?? (expiryTime ? '' : 'NoExpiry'),
                hideExpirySelector: () => formStore$.setState({ expirySelectorVisible: false }),
              });
            }}
          />
        </Box>
      </OrderExpiryContainer>
    </OrderInfoMainWrapper>
  );
}
