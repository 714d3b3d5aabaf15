/*
 * Connects order actions to the sheets that confirm them or report their failure. The confirmation
 * sheets are loaded through dynamic imports, while the error sheet is imported statically. The
 * given opener turns each sheet component into a handler.
 */
import { lazyScreen } from '../screen-kit/navigation/lazyScreen';
import { type SheetOpener } from '../screen-kit/sheets/useSheetOpener';
import { ErrorModalDrawerContent } from './confirmation/ErrorModalDrawerContent';

/**
 * The lazy components are created once at module level. Created inside `createOrderSheetHandlers`,
 * they would be new component types on each call, and React would treat them as different
 * components.
 */
const OrderConfirmModalDrawerContent = lazyScreen(
  async () => (await import('./confirmation/OrderConfirmModalDrawerContent')).OrderConfirmModalDrawerContent,
);
const TradeCloseModalDrawerContent = lazyScreen(
  async () => (await import('./confirmation/TradeCloseModalDrawerContent')).TradeCloseModalDrawerContent,
);
/**
 * This imports the same module as the close sheet, so once either sheet has loaded, the other
 * needs no further download.
 */
const TradeReduceModalDrawerContent = lazyScreen(
  async () => (await import('./confirmation/TradeCloseModalDrawerContent')).TradeReduceModalDrawerContent,
);
const PendingOrderCancelModalDrawerContent = lazyScreen(
  async () =>
    (await import('./confirmation/PendingOrderCancelModalDrawerContent')).PendingOrderCancelModalDrawerContent,
);

/** Returns handlers that open the confirmation and error sheets for order requests. */
export const createOrderSheetHandlers = (opener: SheetOpener) => ({
  handleDisplayConfirmationModal: opener('confirm', OrderConfirmModalDrawerContent, 420),
  handleDisplayTradeCloseConfirmationModal: opener('close_trade', TradeCloseModalDrawerContent, 350),
  handleDisplayTradeReduceConfirmationModal: opener('reduce_trade', TradeReduceModalDrawerContent, 350),
  handleDisplayPendingOrderCancelConfirmationModal: opener('cancel_order', PendingOrderCancelModalDrawerContent, 350),
  // The error sheet isn't lazy-loaded, because it also has to report a lost network connection.
  handleDisplayOrderError: opener('order', ErrorModalDrawerContent),
});
