import { useEffect } from 'react';
import { useStore } from 'zustand';
import { Box, OrderInfoType, QuantityType, QuantityUnit, TooltipPlacement, useLocale } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { calculatePrecision } from '../../data/calculations/orderUtilities';
import { useDisplayExpiryText } from '../../data/calculations/useDisplayExpiryText';
import { useOrderCalculations } from '../../data/calculations/useOrderCalculations';
import { PembloSideToOrderDirection } from '../../data/enumerations/conversions';
import { useCurrentPrice } from '../../data/prices/usePrices';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { VintageOrderExpiry } from '../../order-controls/expiry/VintageOrderExpiry';
import { OrderQuantity } from '../../order-controls/metrics/OrderQuantity';
import {
  OrderExpiryContainer,
  OrderInfoMainWrapper,
  OrderQuantityContainer,
} from '../../order-controls/orderInfoViews';
import { type ModifyOrderData, type ModifyOrderForm, priceIn } from './modifyOrderForm';

type Props = {
  formStore$: ModifyOrderForm;
  order: ModifyOrderData;
  onDisplayExpirySelectorModal: DisplayExpirySelector;
};

/** The quantity, which stays, and the price with its expiry, which can be changed. */
export function ModifyOrderOrderInfo({ formStore$, order, onDisplayExpirySelectorModal }: Props) {
  const { lang } = useLocale();
  const { currency } = useAccount();
  const displayExpiryText = useDisplayExpiryText();
  const { instrument, quantity, side, type: orderType, expiryTime } = order;
  const { id: symbol, displayPrecision, minTradeSize } = instrument;
  const price = useStore(formStore$, (form) => priceIn(form, order));
  const expiry = useStore(formStore$, (form) => form.expiry);
  const expirySelectorVisible = useStore(formStore$, (form) => form.expirySelectorVisible);
  const currentPrice = useCurrentPrice(symbol, side);

  const {
    onePipValue,
    tradeValue,
    volumeValidation,
    volumeValidationMessage,
    priceValidation,
    priceValidationMessage,
  } = useOrderCalculations({ amount: quantity, price, orderType, side, instrument });
  const volumeValidationValid = volumeValidation.valid;
  const priceValidationValid = price ? priceValidation.valid : false;
  useEffect(() => {
    formStore$.setState({ volumeValidationValid, priceValidationValid });
  }, [formStore$, volumeValidationValid, priceValidationValid]);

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
          pipValue={onePipValue}
          tradeValue={tradeValue}
          minimumTradeSize={minTradeSize}
          message={quantity > 0 ? volumeValidationMessage : ''}
          tooltipPlacement={TooltipPlacement.Top}
        />
      </OrderQuantityContainer>
      <OrderExpiryContainer>
        <Box margin={[2.5, 0, 1]}>
          <VintageOrderExpiry
            value={price}
            onChange={(next) => formStore$.setState({ price: next ?? null })}
            onRefreshButtonPress={() => currentPrice && formStore$.setState({ price: currentPrice })}
            orderDirection={PembloSideToOrderDirection[side]}
            precision={displayPrecision}
            showTrailingZeros
            message={price ? priceValidationMessage : lang('price_missing')}
            tooltipPlacement={TooltipPlacement.Top}
            selectedExpiryDuration={displayExpiryText(expiry, expiryTime)}
            isExpirySelectorVisible={expirySelectorVisible}
            onChevronPress={() => {
              formStore$.setState({ expirySelectorVisible: true });
              onDisplayExpirySelectorModal({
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
