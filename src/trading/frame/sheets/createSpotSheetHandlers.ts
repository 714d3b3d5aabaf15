/*
 * Builds the spot account's own handlers for confirming an order and for showing an instrument.
 * `opener` takes a name, a content component and a height, and returns a function that opens the
 * sheet with the given props. `useModalHandler` spreads the result after its shared handlers, so a
 * handler here replaces the shared one with the same key.
 */
import { OrderType, Side } from '~/design-system';
import { type OrderConfirmationParams } from '../../order-actions/actions/OrderConfirmationParams';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';
import { lazyGraphQLScreen } from '../navigation/lazyGraphQLScreen';
import { type SheetOpener } from '../../screen-kit/sheets/useSheetOpener';

const OrderConfirmModalDrawerContent = lazyScreen(
  async () => (await import('../../spot/sheets/OrderConfirmModalDrawerContent')).OrderConfirmModalDrawerContent,
);
const InstrumentInfoModalDrawerContent = lazyScreen(
  async () => (await import('../../spot/sheets/InstrumentInfoModalDrawerContent')).InstrumentInfoModalDrawerContent,
);

const LegacyInstrumentInfoModalDrawerContent = lazyGraphQLScreen(
  async () =>
    (await import('../../spot/sheets/LegacyInstrumentInfoModalDrawerContent')).LegacyInstrumentInfoModalDrawerContent,
);

/** Creates the handlers for sheets whose content is different for spot accounts. */
export const createSpotSheetHandlers = (opener: SheetOpener, { isRestInfo }: { isRestInfo: boolean }) => ({
  // Calls `opener` on each press, because the height depends on the order: a market sell gets 470,
  // a market buy 600.
  handleDisplayConfirmationModal: (order: OrderConfirmationParams) => {
    // The confirmation for a market sell order is shorter, because it has no warning.
    const isShort = order.side === Side.Sell && order.orderType === OrderType.Market;
    opener('confirm', OrderConfirmModalDrawerContent, isShort ? 470 : 600)(order);
  },
  handleDisplayInstrumentInfoModal: opener(
    'instrument_information',
    isRestInfo ? InstrumentInfoModalDrawerContent : LegacyInstrumentInfoModalDrawerContent,
    380,
  ),
});
