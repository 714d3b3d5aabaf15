import { late } from '../../screen-kit/navigation/late';

/**
 * The contents of the sheets that `useModalHandler` opens. A sheet that only one screen opens needs no line here: that
 * screen calls `openSheet` itself.
 */
export const sheetContents = {
  InstrumentInfoModalDrawerContent: late(
    async () =>
      (await import('../../order-entry/sheets/InstrumentInfoModalDrawerContent')).InstrumentInfoModalDrawerContent,
  ),
  OrderExpirySelector: late(
    async () => (await import('../../order-controls/expiry/OrderExpirySelector')).OrderExpirySelector,
  ),
  VintageOrderExpirySelector: late(
    async () => (await import('../../order-controls/expiry/OrderExpirySelector')).VintageOrderExpirySelector,
  ),
  CandleIntervalSelector: late(
    async () => (await import('../../order-entry/sheets/CandleIntervalSelector')).CandleIntervalSelector,
  ),
  SupportCodeModalDrawer: late(
    async () => (await import('../../portfolio/accounts/SupportCodeModalDrawer')).SupportCodeModalDrawer,
  ),

  // The frame's own
  ContactModalDrawer: late(async () => (await import('./ContactModalDrawer')).ContactModalDrawer),
  AccountInfoDrawer: late(async () => (await import('./AccountInfoDrawer')).AccountInfoDrawer),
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
