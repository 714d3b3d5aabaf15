import { appPackageName } from './url';
import { getServiceUrls } from './environments';

/** The scheme under which the app takes a customer back from a page of the browser. */
const returnScheme = 'halvix';
const returnPaths = ['paypal_success', 'paypal_cancel'] as const;
export type ReturnPath = (typeof returnPaths)[number];

const linkBuilders = {
  ios: (path: ReturnPath) => `${returnScheme}://${path}`,
  /** Leads to the app's page in the store where there is no app. */
  android: (path: ReturnPath) => {
    const store = encodeURIComponent(`${getServiceUrls().publicSite}/mobile-app/android`);
    return `intent://${path}/#Intent;scheme=${returnScheme};package=${appPackageName};S.browser_fallback_url=${store};end`;
  },
};

/** The link that leads back into the app. */
export const createAppLink = (path: ReturnPath, system: 'ios' | 'android') => linkBuilders[system](path);

/** The links to the app's first page. */
const homeLinks = {
  ios: `${returnScheme}://KWP`,
  android: `intent://#Intent;scheme=${returnScheme};package=${appPackageName};end`,
};

export const getHomeLink = (system: 'ios' | 'android') => homeLinks[system];

/** Whether a link was made here: no other leads into the app. */
export const isAppLink = (address: string) =>
  Object.values(homeLinks).includes(address) ||
  returnPaths.some((path) => Object.values(linkBuilders).some((build) => build(path) === address));
