import type * as SandboxFile from './sandboxUrls';

/** Environment for which the app was built, from `BUILD_ENVIRONMENT`. metro.config.js rejects any other value. */
export type BuildEnvironment = 'development' | 'uat' | 'staging' | 'production';

export const buildEnvironment = (process.env.EXPO_PUBLIC_BUILD_ENVIRONMENT || 'development') as BuildEnvironment;

/** URLs of the back ends and websites of one environment, without a trailing slash. */
export type ServiceUrls = {
  gateway: string;
  graphql: string;
  subscriptions: string;
  tracking: string;
  enginePractice: string;
  engineTrade: string;
  funding: string;
  hub: string;
  identity: string;
  /** Service that stores the broker's marketing messages for the user. */
  inbox: string;
  /** Websites that the app opens or shows in a web view. */
  chartSite: string;
  portalSite: string;
  hubSite: string;
  fundingSite: string;
  /** Standalone site with the funding pages, for divisions whose portal doesn't include them. */
  fundingApp: string;
  tradingSite: string;
  publicSite: string;
  /** Page for the tax certification that users need before they can trade shares. */
  taxPage: string;
  /** Configuration file that defines which features are enabled for which users. */
  experiments: string;
  /** Empty if the site that displays the statements also provides their data. */
  statements: string;
  crashReports: string;
  /** URL of the page on which users link their bank. If omitted, linking isn't offered. */
  bankLink?: string;
  /** URL of the card details form. If omitted, users can't enter card details. */
  cardProcessor?: string;
};

const staging: ServiceUrls = {
  gateway: 'https://gateway.staging.torvek.example',
  graphql: 'https://api.staging.torvek.example/graphql',
  subscriptions: 'wss://api.staging.torvek.example/subscriptions',
  tracking: 'https://api.staging.torvek.example/tracking',
  enginePractice: 'https://engine-practice.staging.torvek.example',
  engineTrade: 'https://engine-trade.staging.torvek.example',
  funding: 'https://funding.staging.torvek.example/funding',
  hub: 'https://hub-api.staging.torvek.example',
  identity: 'https://login.staging.torvek.example',
  inbox: 'https://inbox.staging.torvek.example',
  chartSite: 'https://chart.staging.torvek.example',
  portalSite: 'https://portal.staging.torvek.example',
  hubSite: 'https://hub.staging.torvek.example',
  fundingSite: 'https://fund.staging.torvek.example',
  fundingApp: 'https://fund.staging.torvek.example/funding/v2',
  tradingSite: 'https://trade.staging.torvek.example',
  publicSite: 'https://www.staging.torvek.example',
  taxPage: 'https://www.staging.torvek.example/tax-certification',
  experiments: 'https://experiments.staging.torvek.example/config.json',
  statements: 'https://statements.staging.torvek.example/api',
  crashReports: 'https://crash.staging.torvek.example/reports',
};

/** URLs of the real environments. UAT has its own platform services and shares everything else with staging. */
const urlsByEnvironment: Record<Exclude<BuildEnvironment, 'development'>, ServiceUrls> = {
  uat: {
    ...staging,
    graphql: 'https://api.uat.torvek.example/graphql',
    subscriptions: 'wss://api.uat.torvek.example/subscriptions',
    tracking: 'https://api.uat.torvek.example/tracking',
    identity: 'https://login.uat.torvek.example',
    chartSite: 'https://chart.uat.torvek.example',
    tradingSite: 'https://trade.uat.torvek.example',
  },
  staging,
  production: {
    gateway: 'https://gateway.torvek.example',
    graphql: 'https://api.torvek.example/graphql',
    subscriptions: 'wss://api.torvek.example/subscriptions',
    tracking: 'https://api.torvek.example/tracking',
    enginePractice: 'https://engine-practice.torvek.example',
    engineTrade: 'https://engine-trade.torvek.example',
    funding: 'https://funding.torvek.example/funding',
    hub: 'https://hub-api.torvek.example',
    identity: 'https://login.torvek.example',
    inbox: 'https://inbox.torvek.example',
    chartSite: 'https://chart.torvek.example',
    portalSite: 'https://portal.torvek.example',
    hubSite: 'https://hub.torvek.example',
    fundingSite: 'https://fund.torvek.example',
    fundingApp: 'https://fund.torvek.example/funding/v2',
    tradingSite: 'https://trade.torvek.example',
    publicSite: 'https://www.torvek.example',
    taxPage: 'https://www.torvek.example/tax-certification',
    experiments: 'https://experiments.torvek.example/config.json',
    statements: '',
    crashReports: 'https://crash.torvek.example/reports',
  },
};

/** Loaded conditionally, so that only development builds contain the sandbox's URLs. */
const getSandboxUrls =
  (process.env.EXPO_PUBLIC_BUILD_ENVIRONMENT || 'development') === 'development'
    ? (require('./sandboxUrls') as typeof SandboxFile).getSandboxUrls
    : undefined;

/**
 * Returns the URLs of an environment. Development builds always use the sandbox, regardless of the environment that the
 * host selected. Other builds use staging for `development`.
 */
export const getServiceUrls = (environment: BuildEnvironment = buildEnvironment): ServiceUrls =>
  getSandboxUrls?.() ?? urlsByEnvironment[environment === 'development' ? 'staging' : environment];

export const isBankLinkAvailable = () => getServiceUrls().bankLink !== undefined;
