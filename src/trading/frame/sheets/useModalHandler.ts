import { CommonActions, useRoute } from '@react-navigation/native';
import { type ComponentType, useRef } from 'react';
import { Dimensions } from 'react-native';
import { useFlag } from '../../data/flags/useFlag';
import { goHome } from '../navigation/goHome';
import { leaveRoute } from '../navigation/leaveRoute';
import { type MarginNavigation } from '../navigation/routes';
import { type MaintenanceWindowEntry } from '../maintenance/useMaintenanceWindow';
import { sheetContents as sheets } from './contents';
import { openSheet, type OpenedSheet, type SheetProps } from './openSheet';

export const LEGACY_EXPIRY_DATE_MODAL_HEIGHT = 392;
export const EXPIRY_DATE_MODAL_HEIGHT = 450;
export const EXPLANATION_DIALOG_HEIGHT = 350;

type Navigation = Pick<MarginNavigation, 'navigate' | 'dispatch' | 'canGoBack'>;
type Options = {
  navigation: Navigation;
  /** Where the calling ticket was opened: going back leads there. */
  lastActiveScreen?: string;
};

/** Opens the sheets that several screens of a margin account share. What an opener is given goes to the sheet's content. */
export function useModalHandler({ navigation, lastActiveScreen }: Options) {
  const { key } = useRoute();
  const hasLegend = useFlag('currentDesign');
  const latest = useRef<OpenedSheet>(undefined);

  const opener =
    <Props extends object>(component: ComponentType<Props>, height?: number) =>
    (props: Omit<Props, keyof SheetProps>) => {
      latest.current = openSheet(navigation, { component, height }, props);
    };

  return {
    /** Closes the sheet that was opened last from here, if it is still there. */
    handleCloseModal: () => latest.current?.close(),
    handleNavigationGoBack: () => {
      if (lastActiveScreen) goHome(navigation, 'Instruments', { screen: lastActiveScreen });
      else if (navigation.canGoBack()) leaveRoute(navigation, key);
      else navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: 'Home' }] }));
    },

    handleDisplayConfirmationModal: opener(sheets.OrderConfirmModalDrawerContent, 420),
    handleDisplayInstrumentInfoModal: (props: { symbol: string }) =>
      opener(sheets.InstrumentInfoModalDrawerContent, Dimensions.get('window').height - 165)(props),
    handleDisplayOrderError: opener(sheets.ErrorModalDrawerContent),
    handleDisplayExpirySelector: opener(sheets.OrderExpirySelector, EXPIRY_DATE_MODAL_HEIGHT),
    handleDisplayVintageExpirySelector: opener(sheets.VintageOrderExpirySelector, LEGACY_EXPIRY_DATE_MODAL_HEIGHT),
    handleDisplayCandleIntervalSelector: opener(sheets.CandleIntervalSelector, 326),
    handleDisplayTradeCloseConfirmationModal: opener(sheets.TradeCloseModalDrawerContent, 350),
    handleDisplayTradeReduceConfirmationModal: opener(sheets.TradeReduceModalDrawerContent, 350),
    handleDisplayPendingOrderCancelConfirmationModal: opener(sheets.PendingOrderCancelModalDrawerContent, 350),
    handleDisplayContactModal: opener(sheets.ContactModalDrawer, 670),
    handleDisplayMarginInfoModal: () => opener(sheets.MarginInfoDrawer, 380)({}),
    handleDisplayMarginRequiredInfoModal: () => opener(sheets.MarginRequiredInfoDrawer, 440)({}),
    handleDisplayAppVersionModal: (props: { appVersion: string; bundleVersion?: string; buildVersion?: string }) =>
      opener(sheets.AppVersionModalDrawer, props.bundleVersion && props.buildVersion ? 275 : 150)(props),
    handleCloseAccountModal: opener(sheets.CloseAccountModalDrawer, 449),
    handleDisplayMaintenanceModal: (props: { maintenanceWindow?: MaintenanceWindowEntry[] }) =>
      opener(sheets.MaintenanceModalDrawer, props.maintenanceWindow?.length ? 380 : 200)(props),
    handleSupportCodeModal: () => opener(sheets.SupportCodeModalDrawer, 350)({}),
    handleExplanationModal: opener(
      hasLegend ? sheets.LegendStatExplanationDialog : sheets.StatExplanationDialog,
      EXPLANATION_DIALOG_HEIGHT,
    ),
  };
}
