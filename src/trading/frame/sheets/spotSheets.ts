/*
 * Builds the handlers that open a spot account's confirmation and instrument sheets. The contents
 * are wrapped once, when the module loads, so each handler passes the same component every time.
 * `isRestInfo` chooses the instrument sheet's content when the handlers are built, so they must be
 * built again when the flag changes.
 */
import { OrderType, Side } from '~/design-system';
import { type OrderConfirmationParams } from '../../order-actions/actions/OrderConfirmationParams';
import { late } from '../../screen-kit/navigation/late';
import { lateGraphQL } from '../navigation/lateGraphQL';
import { type SheetOpener } from '../../screen-kit/sheets/useSheetOpener';

const OrderConfirmModalDrawerContent = late(
  async () => (await import('../../spot/sheets/OrderConfirmModalDrawerContent')).OrderConfirmModalDrawerContent,
);
const InstrumentInfoModalDrawerContent = late(
  async () => (await import('../../spot/sheets/InstrumentInfoModalDrawerContent')).InstrumentInfoModalDrawerContent,
);

const LegacyInstrumentInfoModalDrawerContent = lateGraphQL(
  async () =>
    (await import('../../spot/sheets/LegacyInstrumentInfoModalDrawerContent')).LegacyInstrumentInfoModalDrawerContent,
);

/** The sheets that a spot account has in place of a margin account's. */
export const spotSheets = (opener: SheetOpener, { isRestInfo }: { isRestInfo: boolean }) => ({
  handleDisplayConfirmationModal: (order: OrderConfirmationParams) => {
    // A sale at the market has no notice.
    const isShort = order.side === Side.Sell && order.orderType === OrderType.Market;
    // The first call sets up the sheet and the second opens it with the order as props. Only a
    // sale at the market gets 470; a purchase at the market gets 600.
    opener('confirm', OrderConfirmModalDrawerContent, isShort ? 470 : 600)(order);
  },
  handleDisplayInstrumentInfoModal: opener(
    'instrument_information',
    isRestInfo ? InstrumentInfoModalDrawerContent : LegacyInstrumentInfoModalDrawerContent,
    380,
  ),
});
