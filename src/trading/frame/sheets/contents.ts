import { type ContactOption } from '../../data/support/useContactUsQuery';
import { type MaintenanceWindowEntry } from '../maintenance/useMaintenanceWindow';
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
  SupportCodeModalDrawer: panel('Support code'),

  // The frame's own
  ContactModalDrawer: panel<{ options?: ContactOption[] }>('Contact'),
  MarginInfoDrawer: panel('Margin'),
  MarginRequiredInfoDrawer: panel('Margin required'),
  AppVersionModalDrawer: panel<{ appVersion: string; bundleVersion?: string; buildVersion?: string }>('Version'),
  CloseAccountModalDrawer: panel<{ accountID: string; mail: string }>('Close account'),
  MaintenanceModalDrawer: panel<{ maintenanceWindow?: MaintenanceWindowEntry[] }>('Maintenance'),
  StatExplanationDialog: panel<{ statType: string; onClose: () => void }>('Statistic'),
  LegendStatExplanationDialog: panel<{ statType: string; onClose: () => void }>('Statistic'),
};
