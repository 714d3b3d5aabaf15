import { ErrorModalDrawerContent } from '../../order-entry/confirmation/ErrorModalDrawerContent';
import { late } from '../navigation/late';

/**
 * The contents of the sheets that `useModalHandler` opens and other packages build. Whoever builds one replaces its
 * panel here, with `late`; a sheet that only one screen opens needs no line, that screen calls `openSheet` itself.
 */
export const sheetContents = {
  OrderConfirmModalDrawerContent: late(
    async () =>
      (await import('../../order-entry/confirmation/OrderConfirmModalDrawerContent')).OrderConfirmModalDrawerContent,
  ),
  InstrumentInfoModalDrawerContent: late(
    async () =>
      (await import('../../order-entry/sheets/InstrumentInfoModalDrawerContent')).InstrumentInfoModalDrawerContent,
  ),
  // Tells of a lost network, too, over which it couldn't be loaded.
  ErrorModalDrawerContent,
  OrderExpirySelector: late(
    async () => (await import('../../order-entry/controls/expiry/OrderExpirySelector')).OrderExpirySelector,
  ),
  VintageOrderExpirySelector: late(
    async () => (await import('../../order-entry/controls/expiry/OrderExpirySelector')).VintageOrderExpirySelector,
  ),
  CandleIntervalSelector: late(
    async () => (await import('../../order-entry/sheets/CandleIntervalSelector')).CandleIntervalSelector,
  ),
  TradeCloseModalDrawerContent: late(
    async () =>
      (await import('../../order-entry/confirmation/TradeCloseModalDrawerContent')).TradeCloseModalDrawerContent,
  ),
  TradeReduceModalDrawerContent: late(
    async () =>
      (await import('../../order-entry/confirmation/TradeCloseModalDrawerContent')).TradeReduceModalDrawerContent,
  ),
  PendingOrderCancelModalDrawerContent: late(
    async () =>
      (await import('../../order-entry/confirmation/PendingOrderCancelModalDrawerContent'))
        .PendingOrderCancelModalDrawerContent,
  ),
  SupportCodeModalDrawer: late(
    async () => (await import('../../portfolio/accounts/SupportCodeModalDrawer')).SupportCodeModalDrawer,
  ),

  // The frame's own
  ContactModalDrawer: late(async () => (await import('./ContactModalDrawer')).ContactModalDrawer),
  MarginInfoDrawer: late(async () => (await import('./MarginInfoDrawer')).MarginInfoDrawer),
  MarginRequiredInfoDrawer: late(async () => (await import('./MarginRequiredInfoDrawer')).MarginRequiredInfoDrawer),
  AppVersionModalDrawer: late(async () => (await import('./AppVersionModalDrawer')).AppVersionModalDrawer),
  CloseAccountModalDrawer: late(async () => (await import('./CloseAccountModalDrawer')).CloseAccountModalDrawer),
  MaintenanceModalDrawer: late(async () => (await import('./MaintenanceModalDrawer')).MaintenanceModalDrawer),
  StatExplanationDialog: late(async () => (await import('./StatExplanationDialog')).StatExplanationDialog),
  LegendStatExplanationDialog: late(
    async () => (await import('../../components/explanation/LegendStatExplanationDialog')).LegendStatExplanationDialog,
  ),
};
