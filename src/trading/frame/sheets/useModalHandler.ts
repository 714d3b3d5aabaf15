import { CommonActions, useRoute } from '@react-navigation/native';
import { type ComponentType, useRef } from 'react';
import { Dimensions } from 'react-native';
import { type TextKey, useLocale } from '~/design-system';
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

type Navigation = Pick<MarginNavigation, 'navigate' | 'dispatch' | 'canGoBack' | 'addListener'>;
type Options = {
  navigation: Navigation;
  /** Where the calling ticket was opened: going back leads there. */
  lastActiveScreen?: string;
};

/** Opens the sheets that several screens of a margin account share. What an opener is given goes to the sheet's content. */
export function useModalHandler({ navigation, lastActiveScreen }: Options) {
  const { key } = useRoute();
  const { lang } = useLocale();
  const hasLegend = useFlag('currentDesign');
  const latest = useRef<OpenedSheet>(undefined);

  const opener =
    <Props extends object>(name: TextKey, component: ComponentType<Props>, height?: number) =>
    (props: Omit<Props, keyof SheetProps>) => {
      latest.current = openSheet(navigation, { component, name: lang(name), height }, props);
    };

  return {
    /** Closes the sheet that was opened last from here, if it is still there. */
    handleCloseModal: () => latest.current?.close(),
    handleNavigationGoBack: () => {
      if (lastActiveScreen) goHome(navigation, 'Instruments', { screen: lastActiveScreen });
      else if (navigation.canGoBack()) leaveRoute(navigation, key);
      else navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: 'Home' }] }));
    },

    handleDisplayConfirmationModal: opener('confirm', sheets.OrderConfirmModalDrawerContent, 420),
    handleDisplayInstrumentInfoModal: (props: { symbol: string }) =>
      opener(
        'instrument_information',
        sheets.InstrumentInfoModalDrawerContent,
        Dimensions.get('window').height - 165,
      )(props),
    handleDisplayOrderError: opener('order', sheets.ErrorModalDrawerContent),
    handleDisplayExpirySelector: opener('expiry_date', sheets.OrderExpirySelector, EXPIRY_DATE_MODAL_HEIGHT),
    handleDisplayVintageExpirySelector: opener(
      'expiry_date',
      sheets.VintageOrderExpirySelector,
      LEGACY_EXPIRY_DATE_MODAL_HEIGHT,
    ),
    handleDisplayCandleIntervalSelector: opener('interval', sheets.CandleIntervalSelector, 326),
    handleDisplayTradeCloseConfirmationModal: opener('close_trade', sheets.TradeCloseModalDrawerContent, 350),
    handleDisplayTradeReduceConfirmationModal: opener('reduce_trade', sheets.TradeReduceModalDrawerContent, 350),
    handleDisplayPendingOrderCancelConfirmationModal: opener(
      'cancel_order',
      sheets.PendingOrderCancelModalDrawerContent,
      350,
    ),
    handleDisplayContactModal: opener('contact_us', sheets.ContactModalDrawer, 670),
    handleDisplayMarginInfoModal: () => opener('margin_info_title', sheets.MarginInfoDrawer, 380)({}),
    handleDisplayMarginRequiredInfoModal: () =>
      opener('margin_required_info_title', sheets.MarginRequiredInfoDrawer, 440)({}),
    handleDisplayAppVersionModal: (props: { appVersion: string; bundleVersion?: string; buildVersion?: string }) =>
      opener('app_version', sheets.AppVersionModalDrawer, props.bundleVersion && props.buildVersion ? 275 : 150)(props),
    handleCloseAccountModal: opener('close_account', sheets.CloseAccountModalDrawer, 449),
    handleDisplayMaintenanceModal: (props: { maintenanceWindow?: MaintenanceWindowEntry[] }) =>
      opener('maintenance_window', sheets.MaintenanceModalDrawer, props.maintenanceWindow?.length ? 380 : 200)(props),
    handleSupportCodeModal: () => opener('support_code', sheets.SupportCodeModalDrawer, 350)({}),
    handleExplanationModal: hasLegend
      ? opener('what_are_these_values', sheets.LegendStatExplanationDialog, EXPLANATION_DIALOG_HEIGHT)
      : opener('what_are_these_values', sheets.StatExplanationDialog, EXPLANATION_DIALOG_HEIGHT),
  };
}
