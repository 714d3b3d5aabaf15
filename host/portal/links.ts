import { type MoreMenuProps, type ToolLinks, toolEvents } from '~/funding-frontend';
import { serviceAddresses } from '~/platform/environments';

const { hub, publicSite } = serviceAddresses('development');
const outside = (path: string) => `${publicSite}/${path}`;

const tool = (name: string): ToolLinks => ({
  androidURL: outside(`${name}/android`),
  iosURL: outside(`${name}/ios`),
  mobileAppURL: outside(`${name}/app`),
  windowsURL: outside(`${name}/windows`),
  macOsURL: outside(`${name}/macos`),
  webPlatformURL: outside(`${name}/web`),
  userGuideURL: outside(`${name}/guide`),
});

export const supportCodeUrl = `${hub}/api/client-identification-code`;
export const liveChatUrl = outside('live-chat');
export const tradingPlatformUrl = '/';

/** Where the header's menus lead. Outside the sandbox the hub's settings tell. */
export const links = {
  helpCenterUrl: outside('help'),
  emailUrl: 'mailto:support@torvek.example',
  whatsappUrl: outside('whatsapp'),
  messengerUrl: outside('messenger'),
  liveChatUrl,
  supportCodeUrl,
  brevonUrl: outside('news'),
  webPlatformURL: outside('trading-platform'),
  torvekMobileURLs: tool('mobile-app'),
  tradingViewURLs: tool('tradingview'),
  mt5URLs: tool('metatrader-5'),
  mt4URLs: { ...tool('metatrader-4'), mfaHelpUrl: outside('help/two-factor') },
  torvekDesktopURLs: tool('desktop-app'),
  events: toolEvents,
} satisfies Partial<MoreMenuProps>;
