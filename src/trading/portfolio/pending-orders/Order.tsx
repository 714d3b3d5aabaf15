/*
 * Shows a pending order with TradeSummary, the card for trades, by passing the order's side as a
 * direction and its price as the open price. The parent holds the selection, which controls both
 * the expanded state of the card and the collapsible area with the buttons. Pressing the card
 * toggles it, and so does the modify button before it opens its screen, so the row is collapsed by
 * then.
 */
import { Box, DEFAULT_INSTRUMENT_PRECISION, QuantityUnit } from '~/design-system';
import { TradeSummary } from '../../components/trade-summary/TradeSummary';
import { sideToTradeDirection } from '../../data/enumerations/trading';
import { formatLongName } from '../../data/formatting/names';
import { type PortfolioOrderRow } from '../../data/portfolio/records';
import { BUTTONS_MAX_HEIGHT, CollapsibleRowActions } from '../lists/CollapsibleRowActions';
import { buildCancelOrderConfig, OrderActionButtons, type OrderActionHandlers } from './OrderActionButtons';

/**
 * The item type is a parameter so that rows for orders from another service can share these props.
 * Without an argument, it is the gateway's order.
 */
export type PendingOrderRowProps<Item = PortfolioOrderRow> = OrderActionHandlers & {
  item: Item;
  /** Whether the order is selected and shows its buttons. */
  buttonsVisible: boolean;
  /** Toggles the order's selection. */
  handleButtonsVisibility: () => void;
};

/** Row for a pending order, with buttons for its actions. */
export function Order({ item, buttonsVisible, handleButtonsVisibility, ...actions }: PendingOrderRowProps) {
  // Missing if the instrument is no longer listed. The symbol and name then fall back to the
  // instrument ID of the order, the precision falls back to the default, and the card is marked as
  // unlisted. A precision of 0 is valid and is kept by the ?? operator.
  const { instrumentDetails: instrument } = item;
  return (
    <Box margin={[2]}>
      <TradeSummary
        symbol={instrument?.id ?? item.instrument}
        instrumentName={formatLongName(instrument?.name ?? item.instrument)}
        instrumentIcons={instrument?.icons}
        direction={sideToTradeDirection(item.side)}
        quantity={{ type: QuantityUnit.Lots, value: item.quantity }}
        openPrice={item.price}
        precision={instrument?.displayPrecision ?? DEFAULT_INSTRUMENT_PRECISION}
        minTradeSize={instrument?.minTradeSize}
        contractSize={instrument?.contractSize}
        pipLocation={instrument?.pipLocation}
        isUnlisted={!instrument}
        takeProfitPrice={item.takeProfit}
        stopLossPrice={item.stopLoss}
        isOrderTicket
        hideTrailingStopPrice
        onTradePress={handleButtonsVisibility}
        isExpanded={buttonsVisible}
      />
      <CollapsibleRowActions isOpen={buttonsVisible} height={BUTTONS_MAX_HEIGHT}>
        <OrderActionButtons
          {...actions}
          order={buildCancelOrderConfig(item)}
          onBeforeNavigate={handleButtonsVisibility}
        />
      </CollapsibleRowActions>
    </Box>
  );
}
