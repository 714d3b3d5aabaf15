/*
 * Adds a margin preview to the volume input. The order is collected from the form store, previewed
 * together with the symbol and fill types, and the result is passed down with a flag telling
 * whether the input was sufficient for a preview.
 */
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { type FillType } from '../../data/enumerations/trading';
import { isOrderPreviewInputReady } from '../../data/preview/orderPreview';
import { useOrderPreview } from '../../data/preview/useOrderPreview';
import { OrderVolumeInput, type OrderVolumeInputProps } from '../../order-controls/volume/OrderVolumeInput';
import { type TicketFormStore } from './TicketFormState';

/**
 * The two omitted props are filled in here, so callers can't override them.
 */
type Props = Omit<OrderVolumeInputProps, 'orderPreviewMargin' | 'onMarginRequiredPress'> & {
  formStore$: TicketFormStore;
  symbol: string;
  instrumentFillTypes?: readonly FillType[];
  onDisplayMarginRequiredInfoModal?: () => void;
};

export function OrderTicketVolumeWithMarginPreview({
  formStore$,
  symbol,
  instrumentFillTypes,
  onDisplayMarginRequiredInfoModal,
  ...volume
}: Props) {
  // The selector builds a new object on each run. The shallow comparison stops unrelated changes,
  // such as expanding the expiry panel, from causing a re-render. Every value must therefore stay
  // flat.
  const order = useStore(
    formStore$,
    useShallow(({ amount, selectedSide, selectedOrderType, price, orderExpiry, riskManagement }) => ({
      value: amount,
      selectedSide,
      orderType: selectedOrderType,
      price,
      expiry: orderExpiry.selectedValue,
      takeProfitEnabled: Boolean(riskManagement.takeProfitEnabled),
      stopLossEnabled: Boolean(riskManagement.stopLossEnabled),
      takeProfitPriceValue: riskManagement.takeProfitPriceValue,
      stopLossPriceValue: riskManagement.stopLossPriceValue,
    })),
  );
  const preview = useOrderPreview({ ...order, symbol, instrumentFillTypes });
  return (
    <OrderVolumeInput
      {...volume}
      orderPreviewMargin={{ ...preview, inputReady: isOrderPreviewInputReady({ ...order, symbol }) }}
      onMarginRequiredPress={onDisplayMarginRequiredInfoModal}
    />
  );
}
