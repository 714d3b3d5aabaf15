/*
 * Builds the addresses used by the portal's header menus and support dialog, once when the module
 * loads. Most are paths on the public site, and the tool links share one scheme that differs only
 * in the tool's name.
 */
import { type MoreMenuProps, type ToolLinks, toolEvents } from '~/funding-frontend';
import { getServiceUrls } from '~/platform/environments';

const { hub, publicSite } = getServiceUrls('development');
/**
 * Pass the path without a leading slash, because one is added here.
 */
const getPublicSiteUrl = (path: string) => `${publicSite}/${path}`;

/**
 * The name becomes the first part of each path: "mobile-app" gives "mobile-app/android",
 * "mobile-app/ios" and so on.
 */
const getToolLinks = (name: string): ToolLinks => ({
  androidURL: getPublicSiteUrl(`${name}/android`),
  iosURL: getPublicSiteUrl(`${name}/ios`),
  mobileAppURL: getPublicSiteUrl(`${name}/app`),
  windowsURL: getPublicSiteUrl(`${name}/windows`),
  macOsURL: getPublicSiteUrl(`${name}/macos`),
  webPlatformURL: getPublicSiteUrl(`${name}/web`),
  userGuideURL: getPublicSiteUrl(`${name}/guide`),
});

/**
 * Requested with the user's access token when the customer service dialog generates a code.
 */
export const supportCodeUrl = `${hub}/api/client-identification-code`;
export const liveChatUrl = getPublicSiteUrl('live-chat');
export const tradingPlatformUrl = '/';

/** Links for the header menus. Outside the sandbox, they come from the hub's settings. */
export const links = {
  helpCenterUrl: getPublicSiteUrl('help'),
  emailUrl: 'mailto:support@torvek.example',
  whatsappUrl: getPublicSiteUrl('whatsapp'),
  messengerUrl: getPublicSiteUrl('messenger'),
  liveChatUrl,
  supportCodeUrl,
  brevonUrl: getPublicSiteUrl('news'),
  webPlatformURL: getPublicSiteUrl('trading-platform'),
  torvekMobileURLs: getToolLinks('mobile-app'),
  tradingViewURLs: getToolLinks('tradingview'),
  mt5URLs: getToolLinks('metatrader-5'),
  mt4URLs: { ...getToolLinks('metatrader-4'), mfaHelpUrl: getPublicSiteUrl('help/two-factor') },
  torvekDesktopURLs: getToolLinks('desktop-app'),
  events: toolEvents,
} satisfies Partial<MoreMenuProps>;
