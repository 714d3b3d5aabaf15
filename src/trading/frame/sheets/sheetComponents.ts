import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';

/**
 * Content of the sheets that `useModalHandler` opens. If only one screen uses a sheet, don't add it here. That screen
 * can call `openSheet` directly.
 */
export const sheetComponents = {
  InstrumentInfoModalDrawerContent: lazyScreen(
    async () =>
      (await import('../../order-entry/sheets/InstrumentInfoModalDrawerContent')).InstrumentInfoModalDrawerContent,
  ),
  OrderExpirySelector: lazyScreen(
    async () => (await import('../../order-controls/expiry/OrderExpirySelector')).OrderExpirySelector,
  ),
  VintageOrderExpirySelector: lazyScreen(
    async () => (await import('../../order-controls/expiry/OrderExpirySelector')).VintageOrderExpirySelector,
  ),
  CandleIntervalSelector: lazyScreen(
    async () => (await import('../../order-entry/sheets/CandleIntervalSelector')).CandleIntervalSelector,
  ),
  SupportCodeModalDrawer: lazyScreen(
    async () => (await import('../../portfolio/accounts/SupportCodeModalDrawer')).SupportCodeModalDrawer,
  ),

  // Sheets from this folder
  ContactModalDrawer: lazyScreen(async () => (await import('./ContactModalDrawer')).ContactModalDrawer),
  AccountInfoDrawer: lazyScreen(async () => (await import('./AccountInfoDrawer')).AccountInfoDrawer),
  MarginInfoDrawer: lazyScreen(async () => (await import('./MarginInfoDrawer')).MarginInfoDrawer),
  MarginRequiredInfoDrawer: lazyScreen(
    async () => (await import('./MarginRequiredInfoDrawer')).MarginRequiredInfoDrawer,
  ),
  AppVersionModalDrawer: lazyScreen(async () => (await import('./AppVersionModalDrawer')).AppVersionModalDrawer),
  CloseAccountModalDrawer: lazyScreen(async () => (await import('./CloseAccountModalDrawer')).CloseAccountModalDrawer),
  MaintenanceModalDrawer: lazyScreen(async () => (await import('./MaintenanceModalDrawer')).MaintenanceModalDrawer),
  StatExplanationDialog: lazyScreen(async () => (await import('./StatExplanationDialog')).StatExplanationDialog),
  LegendStatExplanationDialog: lazyScreen(
    async () => (await import('../../components/explanation/LegendStatExplanationDialog')).LegendStatExplanationDialog,
  ),
};
