/*
 * Collects the sheet handlers and the back action for one screen. The handlers share one opener,
 * tied to the screen's navigation object, and differ in name, content and height. Where the height
 * is fixed and the props pass straight through, the opener's result is the handler itself; the
 * others wrap it to work out a height or to fix the props. The spot handlers are spread last, so
 * they win over shared ones with the same key.
 */
import { CommonActions, useRoute } from '@react-navigation/native';
import { Dimensions } from 'react-native';
import { useAccount } from '../../data/account/AccountProvider';
import { useFlag } from '../../data/flags/useFlag';
import { navigateToHomeTab } from '../../screen-kit/navigation/navigateToHomeTab';
import { removeRoute } from '../../screen-kit/navigation/removeRoute';
import { type SharedNavigation } from '../../screen-kit/navigation/routes';
import { type MaintenanceWindowEntry } from '../../data/account/useMaintenanceWindow';
import { sheetComponents as sheets } from './sheetComponents';
import { createSpotSheetHandlers } from './createSpotSheetHandlers';
import { createOrderSheetHandlers } from '../../order-actions/createOrderSheetHandlers';
import { useSheetOpener } from '../../screen-kit/sheets/useSheetOpener';

/**
 * Belongs to `VintageOrderExpirySelector`; the other expiry selector uses the height below.
 */
export const LEGACY_EXPIRY_DATE_MODAL_HEIGHT = 392;
export const EXPIRY_DATE_MODAL_HEIGHT = 450;
/**
 * Exported because the spot home header opens the same dialog without this hook.
 */
export const EXPLANATION_DIALOG_HEIGHT = 350;

type Options = {
  navigation: SharedNavigation;
  /** Screen from which the ticket was opened. If set, going back opens the instruments tab. */
  lastActiveScreen?: string;
};

/**
 * Returns functions that open the sheets shared by several screens. Their arguments are passed on to the sheet's
 * content. Some sheets are different for spot accounts.
 */
export function useModalHandler({ navigation, lastActiveScreen }: Options) {
  const { key } = useRoute();
  const isSpot = useAccount().experience === 'SPOT';
  // Read for margin accounts too, although only spot accounts use it, because hooks must run in
  // the same order on each render.
  const isRestInfo = useFlag('restSpotInstrumentInfo');
  const hasLegend = useFlag('currentDesign');
  const { opener, closeLatest } = useSheetOpener(navigation);

  return {
    /** Closes the sheet that this screen opened last, if it is still open. */
    handleCloseModal: closeLatest,
    // A known origin wins over the stack's history. Without one, this screen's own route is
    // removed by its key, and if there is nothing to go back to, the stack is reset to Home alone.
    handleNavigationGoBack: () => {
      if (lastActiveScreen) navigateToHomeTab(navigation, 'Instruments', { screen: lastActiveScreen });
      else if (navigation.canGoBack()) removeRoute(navigation, key);
      else navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: 'Home' }] }));
    },

    ...createOrderSheetHandlers(opener),
    // The window is measured on each press, so a rotation counts. A height of 800 gives 635, while
    // 500 would give 335 and is raised to 400.
    handleDisplayInstrumentInfoModal: (props: { symbol: string }) =>
      opener(
        'instrument_information',
        sheets.InstrumentInfoModalDrawerContent,
        // Minimum height, because a short window would otherwise only have space for the instrument's name.
        Math.max(Dimensions.get('window').height - 165, 400),
      )(props),
    handleDisplayExpirySelector: opener('expiry_date', sheets.OrderExpirySelector, EXPIRY_DATE_MODAL_HEIGHT),
    handleDisplayVintageExpirySelector: opener(
      'expiry_date',
      sheets.VintageOrderExpirySelector,
      LEGACY_EXPIRY_DATE_MODAL_HEIGHT,
    ),
    handleDisplayCandleIntervalSelector: opener('interval', sheets.CandleIntervalSelector, 326),
    handleDisplayContactModal: opener('contact_us', sheets.ContactModalDrawer, 670),
    // Takes no arguments, so a press event from the caller can't end up in the content's props.
    handleDisplayMarginInfoModal: () => opener('margin_info_title', sheets.MarginInfoDrawer, 380)({}),
    handleDisplayMarginRequiredInfoModal: () =>
      opener('margin_required_info_title', sheets.MarginRequiredInfoDrawer, 440)({}),
    // The taller sheet needs both versions; if either is missing or empty, the height is 150.
    handleDisplayAppVersionModal: (props: { appVersion: string; bundleVersion?: string; buildVersion?: string }) =>
      opener('app_version', sheets.AppVersionModalDrawer, props.bundleVersion && props.buildVersion ? 275 : 150)(props),
    handleCloseAccountModal: opener('close_account', sheets.CloseAccountModalDrawer, 449),
    // A missing list and an empty one both give the low sheet of 200.
    handleDisplayMaintenanceModal: (props: { maintenanceWindow?: MaintenanceWindowEntry[] }) =>
      opener('maintenance_window', sheets.MaintenanceModalDrawer, props.maintenanceWindow?.length ? 380 : 200)(props),
    handleSupportCodeModal: () => opener('support_code', sheets.SupportCodeModalDrawer, 350)({}),
    handleExplanationModal: hasLegend
      ? opener('what_are_these_values', sheets.LegendStatExplanationDialog, EXPLANATION_DIALOG_HEIGHT)
      : opener('what_are_these_values', sheets.StatExplanationDialog, EXPLANATION_DIALOG_HEIGHT),
    ...(isSpot && createSpotSheetHandlers(opener, { isRestInfo })),
  };
}
