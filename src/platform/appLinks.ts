import { appPackageName } from './url';
import { getServiceUrls } from './environments';

/** URL scheme that takes the user from a web page back to the app. */
const returnScheme = 'halvix';
const returnPaths = ['paypal_success', 'paypal_cancel'] as const;
export type ReturnPath = (typeof returnPaths)[number];

const linkBuilders = {
  ios: (path: ReturnPath) => `${returnScheme}://${path}`,
  /** Opens the app's download page if the app isn't installed. */
  android: (path: ReturnPath) => {
    const store = encodeURIComponent(`${getServiceUrls().publicSite}/mobile-app/android`);
    return `intent://${path}/#Intent;scheme=${returnScheme};package=${appPackageName};S.browser_fallback_url=${store};end`;
  },
};

/** Returns a link that takes the user back to the app. */
export const createAppLink = (path: ReturnPath, system: 'ios' | 'android') => linkBuilders[system](path);

const homeLinks = {
  ios: `${returnScheme}://KWP`,
  android: `intent://#Intent;scheme=${returnScheme};package=${appPackageName};end`,
};

export const getHomeLink = (system: 'ios' | 'android') => homeLinks[system];

/** Whether the link was created in this file. No other link may open the app. */
export const isAppLink = (address: string) =>
  Object.values(homeLinks).includes(address) ||
  returnPaths.some((path) => Object.values(linkBuilders).some((build) => build(path) === address));
