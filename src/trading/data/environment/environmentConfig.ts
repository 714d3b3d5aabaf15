import { type EnvironmentType } from '~/app-shell/trading-config';
import { serviceAddresses } from '~/platform/environments';

type AttributionTokens = { live: string; demo: string };

/** Where the trading app finds everything outside itself. Base addresses don't end with "/". */
export type EnvironmentConfig = {
  type: EnvironmentType;
  graphql: { httpUri: string; websocketUri: string };
  gateway: { uri: string };
  chart: { uri: string };
  segment: { uri: string };
  /** The client portal. */
  currentDesk: { uri: string; manageFunds: string; statementsAndReports: string; myAccount: string };
  hub: { uri: string; accounts: string };
  /** The marketing's messages to the user. */
  inbox: { uri: string };
  /** Where a live account is applied for. */
  login: { marl: { uri: string; openAccount: string } };
  /** Tokens of the attribution events, by the app they come from. */
  adjustEventTokens: Record<string, AttributionTokens>;
  appStoreLinks: { ios: string; android: string };
  /** Not every environment can identify a client for the support. */
  supportCode?: { uri: string };
  auth0: { audience: string; domain: string; redirectUri: string; clientId: string };
  /** The servers named in a registration for push notices. */
  kafkaServerId: { live: string; demo: string };
  marketDataDeclarationUri: string;
  labs: { orderBook: string; tools: string; home: string };
};

const portalPage = '/Mobile/MyAccount/Index';

const tradingApp: AttributionTokens = { live: 'tqapp1', demo: 'tqapp2' };
const brokerApp: AttributionTokens = { live: 'tvbrk1', demo: 'tvbrk2' };
const adjustEventTokens: EnvironmentConfig['adjustEventTokens'] = {
  'example.torvek.trading': tradingApp,
  'example.torvek.trading.iphone': tradingApp,
  'example.torvek.android': brokerApp,
  'example.torvek.ios': brokerApp,
};

const appStoreLinks = {
  ios: 'https://apps.torvek.example/ios/torvek-trading',
  android: 'https://apps.torvek.example/store/apps/details?id=example.torvek.trading&hl=',
};

const testServer = { live: 'mt5-uat', demo: 'mt5-uat' };

/** What differs from environment to environment, beside the addresses of its services. */
const settings: Record<
  EnvironmentType,
  Pick<EnvironmentConfig, 'kafkaServerId'> & { clientId: string; supportCodePath?: string }
> = {
  development: { kafkaServerId: testServer, clientId: 'torvektradingdevelopmentclient01' },
  uat: { kafkaServerId: testServer, clientId: 'torvektradingacceptanceclient001' },
  staging: {
    kafkaServerId: testServer,
    clientId: 'torvektradingstagingclient000001',
    supportCodePath: '/api/client-identification-code',
  },
  production: {
    kafkaServerId: { live: 'mt5-live', demo: 'mt5-demo' },
    clientId: 'torvektradingproductionclient001',
    supportCodePath: '/v1/client-identification-code',
  },
};

function createConfig(type: EnvironmentType): EnvironmentConfig {
  const addresses = serviceAddresses(type);
  const { kafkaServerId, clientId, supportCodePath } = settings[type];
  const classroom = `${serviceAddresses('production').publicSite}/int-en/classroom`;
  return {
    type,
    graphql: { httpUri: addresses.graphql, websocketUri: addresses.subscriptions },
    gateway: { uri: addresses.gateway },
    chart: { uri: addresses.chartSite },
    segment: { uri: addresses.tracking },
    currentDesk: {
      uri: addresses.portalSite,
      manageFunds: portalPage,
      statementsAndReports: portalPage,
      myAccount: portalPage,
    },
    hub: { uri: addresses.hubSite, accounts: '/accounts' },
    inbox: { uri: addresses.inbox },
    login: { marl: { uri: addresses.hubSite, openAccount: '/apply' } },
    adjustEventTokens,
    appStoreLinks,
    supportCode: supportCodePath ? { uri: addresses.hub + supportCodePath } : undefined,
    auth0: {
      audience: 'torvek',
      domain: new URL(addresses.identity).host,
      redirectUri: addresses.tradingSite,
      clientId,
    },
    kafkaServerId,
    marketDataDeclarationUri: `${addresses.publicSite}/tax-certification?returnbutton=true`,
    labs: {
      orderBook: `${classroom}/tools/price-depth-tool/`,
      tools: `${classroom}/tools/`,
      home: `${classroom}/`,
    },
  };
}

const known = new Map<string, EnvironmentConfig>();

/** One record per environment. It is made when first asked for, since the sandbox's address is only known then. */
export function environmentConfig(type: EnvironmentType): EnvironmentConfig {
  const key = `${type} ${serviceAddresses(type).gateway}`;
  const config = known.get(key) ?? createConfig(type);
  known.set(key, config);
  return config;
}

/** The environments by name. */
export const values: Readonly<Record<EnvironmentType, EnvironmentConfig>> = {
  get development() {
    return environmentConfig('development');
  },
  get uat() {
    return environmentConfig('uat');
  },
  get staging() {
    return environmentConfig('staging');
  },
  get production() {
    return environmentConfig('production');
  },
};
