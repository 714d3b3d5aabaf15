import { late } from '../navigation/late';
import { panel } from '../navigation/panel';

/**
 * The contents of the sheets that `useModalHandler` opens and other packages build. Whoever builds one replaces its
 * panel here, with `late`; a sheet that only one screen opens needs no line, that screen calls `openSheet` itself.
 */
export const sheetContents = {
  OrderConfirmModalDrawerContent: panel('Confirm the order'),
  InstrumentInfoModalDrawerContent: panel<{ symbol: string }>('Instrument information'),
  ErrorModalDrawerContent: panel<{ message: string }>('Error'),
  OrderExpirySelector: panel('Expiry'),
  VintageOrderExpirySelector: panel('Expiry'),
  CandleIntervalSelector: panel('Candle interval'),
  TradeCloseModalDrawerContent: panel('Close the trade'),
  TradeReduceModalDrawerContent: panel('Reduce the trade'),
  PendingOrderCancelModalDrawerContent: panel('Cancel the order'),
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
