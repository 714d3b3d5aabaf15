import { ERROR_PATH } from '~/page-kit';
import { getServiceUrls } from '~/platform/environments';
import { HubDivision } from '../HubDivision';
import { emptyEnvironmentJson } from './environmentRecords';

/**
 * These serve both as keys in `createUrlsByDivision` and as entries of `allowedDivisions`, so a
 * new division may have to be added in both places. Divisions can share a region: KC and VOD both
 * get the "us" page, and KAP and KAP_CFD both get the "sg" page. A division without an entry in
 * such a map yields undefined, which is why the map's fields are optional and readers need to
 * handle a missing URL.
 */
const { KC, KCAN, KAP, KEL, VOD, KAP_CFD, KAU } = HubDivision;

/** Returns the page's URL for each division whose region has its own version. */
const createUrlsByDivision = (getPageUrl: (region: string) => string): { [division in HubDivision]?: string } => ({
  [KC]: getPageUrl('us'),
  [VOD]: getPageUrl('us'),
  [KEL]: getPageUrl('uk'),
  [KAP]: getPageUrl('sg'),
  [KAP_CFD]: getPageUrl('sg'),
  [KCAN]: getPageUrl('ca'),
  [KAU]: getPageUrl('au'),
});

/**
 * The name is the first part of both paths: "metatrader-4" gives "metatrader-4/app-store" and
 * "metatrader-4/play-store". For "app" the result is spread into the top level of the links, so
 * its field names must not clash with the others there.
 */
const createAppStoreUrls = (getPageUrl: (path: string) => string, name: string) => ({
  appStore: getPageUrl(`${name}/app-store`),
  playStore: getPageUrl(`${name}/play-store`),
});

/** URLs that the screens link to. References such as "{apps.amp}" are resolved with the environment settings. */
function links() {
  // Takes the production site regardless of the environment, so that links made with `page` are
  // the same everywhere. Only links with a reference change with the environment record.
  const { publicSite } = getServiceUrls('production');
  // Adds the slash itself, so paths are passed without a leading one: "tradingview/mobile" becomes
  // the public site followed by "/tradingview/mobile".
  const page = (path: string) => `${publicSite}/${path}`;
  // Only `${name}` is filled in here. The braces around `apps.salesforce` have no dollar sign and
  // stay in the text until `createSettings` resolves them. With "server-list" the result is
  // "{apps.salesforce}/HelpCentre?urlName=server-list&language=en_US".
  const article = (name: string) => `{apps.salesforce}/HelpCentre?urlName=${name}&language=en_US`;
  return {
    dashboard: {
      accountStatement: '{apps.amp}/account/statement',
      accountStatementApi: '{apps.hub}/reports/statements',
      changePassword: '{apps.amp}/account/change-password',
      myProfileSettings: '{apps.amp}/account/profile',
      desktopApp: '{apps.amp}/account/desktop',
      taxForms: '',
      desktopAppMacLive: '{apps.torvekDesktop.macOs.live}',
      desktopAppMacDemo: '{apps.torvekDesktop.macOs.demo}',
      desktopAppWindowsLive: '{apps.torvekDesktop.windows.live}',
      desktopAppWindowsDemo: '{apps.torvekDesktop.windows.demo}',
      tradingViewMobileApp: page('tradingview/mobile'),
      tradingViewAppAndroid: page('tradingview/play-store'),
      tradingViewAppIos: page('tradingview/app-store'),
      tradingViewWeb: page('tradingview'),
      tradingViewWindows: page('tradingview/windows'),
      tradingViewMac: page('tradingview/macos'),
      mt4Windows: page('metatrader-4/windows'),
      mt5Terminal: page('metatrader-5/windows'),
      mt4Mac: page('metatrader-4/macos'),
      mt5Mac: page('metatrader-5/macos'),
      metaTrader4app: page('metatrader-4/mobile'),
      metaTrader5app: page('metatrader-5/mobile'),
      mt4appAndroid: page('metatrader-4/android'),
      mt4appIos: page('metatrader-4/ios'),
      metaTrader4: page('metatrader-4'),
      mt5WebPlatform: page('metatrader-5/web'),
      mt4UserGuide: createUrlsByDivision((region) => page(`help/${region}/metatrader-4`)),
      mfaHelp: { [KAP]: page('help/sg/two-factor'), [KAP_CFD]: page('help/sg/two-factor') },
      platformUserGuide: createUrlsByDivision((region) => page(`help/${region}/platforms`)),
      marginRates: page('legal/margin-rates'),
      marginRatesProMARL: page('legal/margin-rates-pro'),
      marginRatesProPlusMARL: page('legal/margin-rates-pro-plus'),
      marginRatesProTorvekOne: page('legal/margin-rates-pro-torvek-one'),
      serverName: article('server-name'),
      serverList: article('server-list'),
      gettingStarted: page('help/getting-started'),
      applyDemoAccount: '{apps.amp}/apply/demo',
      nfaInvestorAdvisory: page('legal/nfa-investor-advisory'),
      cftcCustomerAdvisory: page('legal/cftc-customer-advisory'),
      paxosTermsAndConditions: page('legal/paxos-terms'),
      riskDisclosureTradingDigitalAssets: page('legal/digital-assets-risk'),
    },
    funding: {
      createBankAccount: '{apps.ff}/add-new-account',
      deposit: '{apps.ff}/deposit',
      withdraw: '{apps.ff}/withdraw',
      transfer: '{apps.ff}/transfer',
    },
    profile: {
      updateProfile: '{apps.amp}/client/update-your-details',
      uploadDocuments: '{apps.amp}/openacct/#/document-upload',
    },
    sidebar: {
      live: {
        personalDetails: '{apps.amp}/account/personal-details',
        changePassword: '{apps.amp}/account/change-password',
        pricingOptions: '{apps.amp}/account/pricing',
        dailyTradeConfirmation: '{apps.amp}/account/daily-trade-confirmation',
        statements: '{apps.amp}/account/statements',
        statementsApi: '/reports/statements',
        dailyTrade: '/reports/statements/daily',
        dailyStatements: '/reports/statements/by-day',
        notifications: '{apps.amp}/account/notifications',
        taxForm1042: '{apps.amp}/account/tax-form-1042',
        taxForms1099: '{apps.amp}/account/tax-forms-1099',
        twoFactorAuthentication: '{apps.mfa}',
        transactionHistory: '{apps.amp}/account/transaction-history',
      },
      demo: {
        personalDetails: '{apps.amp}/demo-account/personal-details',
        changePassword: '{apps.amp}/demo-account/change-password',
        pricingOptions: '{apps.amp}/demo-account/pricing',
        statements: '{apps.amp}/demo-account/statements',
        notifications: '{apps.amp}/demo-account/notifications',
        twoFactorAuthentication: '{apps.mfa}',
        transactionHistory: '{apps.amp}/demo-account/transaction-history',
      },
    },
    help: {
      mailtoApiTorvek: 'mailto:api@torvek.example',
      mailto: 'mailto:support@torvek.example',
      mailtoRM: 'mailto:relationship.management@torvek.example',
      marginRules: createUrlsByDivision((region) => page(`legal/${region}/margin-rules`)),
      hedging: page('help/hedging'),
      pricingOptionsLearnMore: {
        spreadOnly: page('pricing/spread-only'),
        core: page('pricing/core'),
        elite: page('elite-trader'),
      },
      changePricingOptionElite: page('elite-trader/apply'),
      torvekApi: { developerPortal: page('developers'), marlDeveloperPortal: page('developers/engine') },
      marginCalculationHelp: page('help/margin-calculation'),
      financialCost: page('help/financing-costs'),
      depthMarket: page('help/market-depth'),
      newStatementLayoutReadMoreUrl: page('help/account-statement'),
    },
    legal: '{apps.torvek}/int-en/docs/',
    transactionHistory: '{apps.feclient}/transaction-history/',
    kwp: '{apps.kwp}',
    brevon: page('market-news'),
    drisko: page('algorithmic-trading'),
    api: {
      live: '{apps.amp}/account/keys/access_tokens',
      demo: '{apps.amp}/demo-account/keys/access_tokens',
    },
    ...createAppStoreUrls(page, 'app'),
    playStoreImage: page('app/play-store.png'),
    appStoreImage: page('app/app-store.png'),
    mt4Mobile: createAppStoreUrls(page, 'metatrader-4'),
    mt5Mobile: createAppStoreUrls(page, 'metatrader-5'),
    tradingViewMobile: createAppStoreUrls(page, 'tradingview'),
    demo: '{apps.amp}/demo-account',
    registration: '{apps.amp}/apply',
  };
}

/**
 * Returns a new top-level object on each call. The empty environment record comes first, so that
 * its fields exist in the type and `cache` below can replace its value. An environment record
 * later replaces whole top-level fields: if it has a `cache` without `expiry_seconds`, the 1800
 * from here is lost rather than merged in. References may be used at any depth of nested objects,
 * but not inside arrays such as `allowedDivisions`, which are not searched. A reference to a
 * setting that the record lacks makes `createSettings` throw.
 */
export const defaultSettings = () => ({
  ...emptyEnvironmentJson,
  paths: {
    auth: '/auth',
    base: '/',
    error: ERROR_PATH,
    accounts: '/accounts',
    downloadApp: '{apps.hub}/downloadApp',
  },
  url: links(),
  cookie: { app_env: 'APP_ENV' },
  pagination: { accountList: { size: 5 } },
  cache: { expiry_seconds: 1800 },
  supportCodeUrl: `${getServiceUrls('production').hub}/api/client-identification-code`,
  mt4ServerPrefix: { live: 'TORVEK-marl Live-', demo: 'TORVEK-Demo-' },
  canOnboardCrypto: 0,
  allowedDivisions: [KC, KCAN, KAP, KEL, VOD, KAP_CFD, KAU],
  showEndOfYearNotification: true,
});
/**
 * Derived from the returned object, so a setting added above is part of the type at once and can
 * also be overridden through `SettingsProvider`.
 */
export type DefaultSettings = ReturnType<typeof defaultSettings>;
