import { type ServiceUrls } from './environments';

let installedOrigin: string | undefined;

/** Sets the origin of the sandbox. Only used by tests. */
export function installSandboxOrigin(origin: string | undefined) {
  installedOrigin = origin;
}

/** In browsers, the sandbox also serves the page, so they share an origin. */
const getSandboxOrigin = () =>
  installedOrigin ?? (typeof window === 'undefined' ? undefined : window.location?.origin) ?? 'http://localhost:8080';

export function getSandboxUrls(): ServiceUrls {
  const origin = getSandboxOrigin();
  const api = `${origin}/api`;
  return {
    gateway: `${api}/gateway`,
    graphql: `${api}/graphql`,
    subscriptions: `${api.replace(/^http/, 'ws')}/subscriptions`,
    tracking: `${api}/tracking`,
    enginePractice: `${api}/engine/practice`,
    engineTrade: `${api}/engine/trade`,
    funding: `${api}/funding`,
    hub: `${api}/hub`,
    identity: `${api}/identity`,
    inbox: `${api}/inbox`,
    chartSite: `${api}/pages/chart`,
    portalSite: `${api}/pages/portal`,
    hubSite: `${origin}/portal`,
    fundingSite: `${origin}/portal/funding`,
    fundingApp: `${origin}/portal/funding`,
    tradingSite: `${api}/pages/trading`,
    publicSite: `${api}/pages/public`,
    taxPage: `${api}/pages/tax-certification`,
    experiments: `${api}/hub/config.json`,
    statements: `${api}/statements`,
    crashReports: `${api}/tracking/crashes`,
    bankLink: `${api}/bank-link`,
    cardProcessor: `${api}/card-processor`,
  };
}
