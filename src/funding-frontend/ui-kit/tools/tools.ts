/*
 * Describes the trading tools as data, so that the list and the tool pages can render them without
 * code for each tool. `tools` holds the fixed part: messages, icons and event keys. The URLs come
 * from the caller through `ToolsProps`, and `getToolLinks` finds the set that belongs to a tool.
 */
import { IconName, TextVariant } from '~/design-system/funding-ui-kit';
import { type FundingMessage } from '../../translations';
import { kitMessages } from '../kitMessages';
import { type OnTrack } from '../links';
import { type ToolEvents } from './toolEvents';

/**
 * A new name needs an entry in both `getToolLinks` and `tools`.
 */
export type ToolName = 'mobile' | 'tradingView' | 'mt5' | 'mt4' | 'desktop';

/** URLs for a trading tool. The QR code contains `mobileAppURL`. */
export type ToolLinks = {
  /**
   * The names `androidURL` and `iosURL` matter: the tools list builds them from the detected
   * operating system plus `URL`.
   */
  androidURL?: string;
  iosURL?: string;
  mobileAppURL?: string;
  windowsURL?: string;
  macOsURL?: string;
  webPlatformURL?: string;
  userGuideURL?: string;
  /**
   * If set, the tool's page shows the two-factor authentication notice with this link.
   */
  mfaHelpUrl?: string;
};

export type ToolsProps = {
  /**
   * `stopOfferingLurvo` removes the desktop app from the list. If `user_status` is missing, the
   * app is still offered.
   */
  user: { user_status?: { stopOfferingLurvo?: boolean } };
  brevonUrl: string;
  /**
   * Opened by the web platform row in the list. It is separate from the `webPlatformURL` in
   * `ToolLinks`, which the browser button on a tool's page opens.
   */
  webPlatformURL: string;
  /**
   * Controls whether the list contains MetaTrader 5 at all, while `showWebTerminal` affects only
   * the browser button on its page.
   */
  isMT5Enabled?: boolean;
  /** Whether MetaTrader 5 can be launched in the browser. */
  showWebTerminal?: boolean;
  onPressTorvekApi: () => void;
  onTrack: OnTrack;
  events: ToolEvents;
  torvekMobileURLs: ToolLinks;
  tradingViewURLs: ToolLinks;
  mt5URLs: ToolLinks;
  mt4URLs: ToolLinks;
  torvekDesktopURLs: ToolLinks;
};

/**
 * Returns the caller's own object for the tool, not a copy.
 */
export const getToolLinks = (tool: ToolName, props: ToolsProps) =>
  ({
    mobile: props.torvekMobileURLs,
    tradingView: props.tradingViewURLs,
    mt5: props.mt5URLs,
    mt4: props.mt4URLs,
    desktop: props.torvekDesktopURLs,
  })[tool];

type ToolEvent = keyof ToolEvents;

/**
 * Each optional field switches on a part of the tool's page or, for `stores`, the direct route
 * from the list to the app store.
 */
type Tool = {
  /** Title for the tool's page and its list row. */
  title: FundingMessage;
  /** Title for the list row on phones, where it opens the app store. Defaults to `title`. */
  appTitle?: FundingMessage;
  description: FundingMessage;
  icon: IconName;
  /** Events for opening the app store, by operating system. */
  stores?: Record<'android' | 'ios', ToolEvent>;
  qrCode?: { text: FundingMessage; variant: TextVariant };
  downloads?: Record<'windows' | 'macOs', ToolEvent>;
  /** Shown if the tool isn't officially supported on macOS. */
  macOsNote?: FundingMessage;
  web?: { label: FundingMessage; event: ToolEvent };
  /**
   * Only the link's text. Its address comes from `userGuideURL` in the tool's links.
   */
  userGuide?: FundingMessage;
};

const { action } = kitMessages;
const menu = kitMessages.header.toolsMenu;
/**
 * Shared by TradingView and both MetaTrader versions. The mobile app has its own text in the
 * primary variant.
 */
const scan = { text: menu.scanTheQR, variant: TextVariant.Secondary };

/** Trading tools, as shown in the list and on each tool's page. */
export const tools: Record<ToolName, Tool> = {
  mobile: {
    title: action.torvekMobileApp,
    description: action.supportsAllTypes,
    icon: IconName.TorvekApp,
    stores: { android: 'DOWNLOAD_HALVIX_APP_ANDROID', ios: 'DOWNLOAD_HALVIX_APP_IOS' },
    qrCode: { text: menu.torvekMobileAppDescription, variant: TextVariant.Primary },
  },
  tradingView: {
    title: action.tradingView,
    appTitle: action.tradingViewApp,
    description: action.supportsMARLandMARLMT4,
    icon: IconName.TradingView,
    stores: { android: 'DOWNLOAD_TRADINGVIEW_ANDROID', ios: 'DOWNLOAD_TRADINGVIEW_IOS' },
    qrCode: scan,
    downloads: { windows: 'DOWNLOAD_TRADINGVIEW_WINDOWS', macOs: 'DOWNLOAD_TRADINGVIEW_MACOS' },
    web: { label: menu.tradingViewWeb, event: 'OPEN_TRADINGVIEW_WEB' },
  },
  desktop: {
    title: action.torvekDesktopApp,
    description: action.supportsMARLandMARLMT4,
    icon: IconName.TorvekDesktop,
    downloads: { windows: 'DOWNLOAD_TORVEK_DESKTOP_WINDOWS', macOs: 'DOWNLOAD_TORVEK_DESKTOP_MACOS' },
  },
  mt5: {
    title: action.metaTrader5,
    appTitle: action.metaTrader5App,
    description: action.supportsTorvekOne,
    icon: IconName.Mt5,
    stores: { android: 'DOWNLOAD_MT5_ANDROID', ios: 'DOWNLOAD_MT5_IOS' },
    qrCode: scan,
    downloads: { windows: 'DOWNLOAD_MT5_WINDOWS', macOs: 'DOWNLOAD_MT5_MACOS' },
    macOsNote: menu.macOsNotSupportedmt5,
    web: { label: menu.mt5WebTerminal, event: 'OPEN_MT5_WEB_TERMINAL' },
  },
  mt4: {
    title: action.metaTrader4,
    appTitle: action.metaTrader4App,
    description: action.supportsMARLandMARLMT4,
    icon: IconName.Mt4,
    stores: { android: 'DOWNLOAD_MT4_ANDROID', ios: 'DOWNLOAD_MT4_IOS' },
    qrCode: scan,
    downloads: { windows: 'DOWNLOAD_MT4_WINDOWS', macOs: 'DOWNLOAD_MT4_MACOS' },
    macOsNote: menu.macOsNotSupportedmt4,
    userGuide: menu.mt4UserGuide,
  },
};
