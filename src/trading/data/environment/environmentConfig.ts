/*
 * Builds and caches the configuration of external services for each environment. Service URLs come
 * from the platform, while server names, client IDs and optional paths come from a table here, and
 * one function merges the two. Callers use the cached lookup or the getters of `values`, which go
 * through the same cache, so they share one object for as long as the gateway address stays the
 * same.
 */
import { type EnvironmentType } from '~/app-shell/trading-config';
import { getServiceUrls } from '~/platform/environments';

type AttributionTokens = { live: string; demo: string };

/** URLs and IDs for external services. Base URLs have no trailing slash. */
export type EnvironmentConfig = {
  type: EnvironmentType;
  graphql: { httpUri: string; websocketUri: string };
  gateway: { uri: string };
  chart: { uri: string };
  segment: { uri: string };
  /** Client portal. */
  currentDesk: { uri: string; manageFunds: string; statementsAndReports: string; myAccount: string };
  hub: { uri: string; accounts: string };
  /** Marketing messages for the user. */
  inbox: { uri: string };
  /** Page where users apply for a live account. */
  login: { marl: { uri: string; openAccount: string } };
  /** Tokens for attribution events, by app ID. */
  adjustEventTokens: Record<string, AttributionTokens>;
  appStoreLinks: { ios: string; android: string };
  /** Service that identifies clients who contact support. Not available in every environment. */
  supportCode?: { uri: string };
  auth0: { audience: string; domain: string; redirectUri: string; clientId: string };
  /** Server names for registering push notifications. */
  kafkaServerId: { live: string; demo: string };
  marketDataDeclarationUri: string;
  labs: { orderBook: string; tools: string; home: string };
};

/**
 * The three account links of the client portal all open this page.
 */
const portalPath = '/Mobile/MyAccount/Index';

const tradingAppTokens: AttributionTokens = { live: 'tqapp1', demo: 'tqapp2' };
const brokerAppTokens: AttributionTokens = { live: 'tvbrk1', demo: 'tvbrk2' };
/**
 * Both IDs of an app share one pair of tokens. An app ID that isn't listed gives undefined.
 */
const adjustEventTokens: EnvironmentConfig['adjustEventTokens'] = {
  'example.torvek.trading': tradingAppTokens,
  'example.torvek.trading.iphone': tradingAppTokens,
  'example.torvek.android': brokerAppTokens,
  'example.torvek.ios': brokerAppTokens,
};

/**
 * The Android link ends with an open `hl=` parameter, so text appended to the link becomes its
 * value.
 */
const appStoreLinks = {
  ios: 'https://apps.torvek.example/ios/torvek-trading',
  android: 'https://apps.torvek.example/store/apps/details?id=example.torvek.trading&hl=',
};

/**
 * Live and demo accounts share one server name outside production, so the name alone doesn't tell
 * them apart there.
 */
const testKafkaServerIds = { live: 'mt5-uat', demo: 'mt5-uat' };

/** Environment settings other than service URLs. */
const environmentSettings: Record<
  EnvironmentType,
  Pick<EnvironmentConfig, 'kafkaServerId'> & { clientId: string; supportCodePath?: string }
> = {
  development: { kafkaServerId: testKafkaServerIds, clientId: 'torvektradingdevelopmentclient01' },
  uat: { kafkaServerId: testKafkaServerIds, clientId: 'torvektradingacceptanceclient001' },
  staging: {
    kafkaServerId: testKafkaServerIds,
    clientId: 'torvektradingstagingclient000001',
    supportCodePath: '/api/client-identification-code',
  },
  production: {
    kafkaServerId: { live: 'mt5-live', demo: 'mt5-demo' },
    clientId: 'torvektradingproductionclient001',
    supportCodePath: '/v1/client-identification-code',
  },
};

/**
 * Merges the platform's URLs with the settings above. The token, link and server objects are
 * shared between configurations, not copied, so changing one in place would affect other
 * environments. The Auth0 domain is only the host of the identity URL, without scheme or path, and
 * `new URL` throws if that URL isn't absolute.
 */
function createEnvironmentConfig(type: EnvironmentType): EnvironmentConfig {
  const serviceUrls = getServiceUrls(type);
  // Development and UAT have no `supportCodePath`, so their `supportCode` is undefined and callers
  // have to check for it.
  const { kafkaServerId, clientId, supportCodePath } = environmentSettings[type];
  // The labs pages come from the production site in every environment, unlike the tax
  // certification page, which uses the environment's own public site.
  const classroom = `${getServiceUrls('production').publicSite}/int-en/classroom`;
  return {
    type,
    graphql: { httpUri: serviceUrls.graphql, websocketUri: serviceUrls.subscriptions },
    gateway: { uri: serviceUrls.gateway },
    chart: { uri: serviceUrls.chartSite },
    segment: { uri: serviceUrls.tracking },
    currentDesk: {
      uri: serviceUrls.portalSite,
      manageFunds: portalPath,
      statementsAndReports: portalPath,
      myAccount: portalPath,
    },
    hub: { uri: serviceUrls.hubSite, accounts: '/accounts' },
    inbox: { uri: serviceUrls.inbox },
    login: { marl: { uri: serviceUrls.hubSite, openAccount: '/apply' } },
    adjustEventTokens,
    appStoreLinks,
    supportCode: supportCodePath ? { uri: serviceUrls.hub + supportCodePath } : undefined,
    auth0: {
      audience: 'torvek',
      domain: new URL(serviceUrls.identity).host,
      redirectUri: serviceUrls.tradingSite,
      clientId,
    },
    kafkaServerId,
    marketDataDeclarationUri: `${serviceUrls.publicSite}/tax-certification?returnbutton=true`,
    labs: {
      orderBook: `${classroom}/tools/price-depth-tool/`,
      tools: `${classroom}/tools/`,
      home: `${classroom}/`,
    },
  };
}

const configCache = new Map<string, EnvironmentConfig>();

/** Returns an environment's configuration. Created on first use, because the sandbox's address isn't known earlier. */
export function getEnvironmentConfig(type: EnvironmentType): EnvironmentConfig {
  // The gateway address is part of the key, so a new address leads to a new configuration instead
  // of one with outdated URLs. A change to another URL alone doesn't have this effect.
  const key = `${type} ${getServiceUrls(type).gateway}`;
  const config = configCache.get(key) ?? createEnvironmentConfig(type);
  // Later calls store the same object again. Its stable identity matters because it is used as a
  // React context value, and a new object on each render would rerender all consumers.
  configCache.set(key, config);
  return config;
}

/** Environment configurations by name. */
export const values: Readonly<Record<EnvironmentType, EnvironmentConfig>> = {
  // Getters delay the work until an environment is read, so importing this module doesn't request
  // any URLs. Spreading or enumerating the values of this object would create all four
  // configurations.
  get development() {
    return getEnvironmentConfig('development');
  },
  get uat() {
    return getEnvironmentConfig('uat');
  },
  get staging() {
    return getEnvironmentConfig('staging');
  },
  get production() {
    return getEnvironmentConfig('production');
  },
};
