import { appPackageName } from './url';
import { getServiceUrls } from './environments';

/** URL scheme for links from web pages back to the app. */
const returnScheme = 'halvix';
const returnPaths = ['paypal_success', 'paypal_cancel'] as const;
export type ReturnPath = (typeof returnPaths)[number];

const appLinkBuilders = {
  ios: (path: ReturnPath) => `${returnScheme}://${path}`,
  /** Falls back to the public website's page about the Android app if the app isn't installed. */
  android: (path: ReturnPath) => {
    const store = encodeURIComponent(`${getServiceUrls().publicSite}/mobile-app/android`);
    return `intent://${path}/#Intent;scheme=${returnScheme};package=${appPackageName};S.browser_fallback_url=${store};end`;
  },
};

export const createAppLink = (path: ReturnPath, system: 'ios' | 'android') => appLinkBuilders[system](path);

const appHomeLinks = {
  ios: `${returnScheme}://KWP`,
  android: `intent://#Intent;scheme=${returnScheme};package=${appPackageName};end`,
};

export const getAppHomeLink = (system: 'ios' | 'android') => appHomeLinks[system];

/** Whether the link was created by this file. Other links must not open the app. */
export const isAppLink = (address: string) =>
  Object.values(appHomeLinks).includes(address) ||
  returnPaths.some((path) => Object.values(appLinkBuilders).some((build) => build(path) === address));
