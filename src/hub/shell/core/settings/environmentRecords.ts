/*
 * Defines the shape of the environment settings and builds the records for staging and production.
 * The shape is inferred from an empty record, which also provides the first layer of the default
 * settings. Both real records come from one function that fills in the service URLs of its
 * environment, and `settingsByEnv` calls it whenever a record is read. The `apps` entries are what
 * references such as "{apps.hub}" in the default settings point to, so renaming one breaks those
 * links.
 */
import { getServiceUrls } from '~/platform/environments';

/** Hub environments. All environments other than production use `Dev`. */
export const HalvixEnv = { Dev: 'Dev', Prod: 'Prod' } as const;
/**
 * The union of the values above, "Dev" or "Prod". It shares its name with the constant, so one
 * import gives both.
 */
export type HalvixEnv = (typeof HalvixEnv)[keyof typeof HalvixEnv];

const emptyFundingPaths = {
  accountsPath: '',
  baseUrl: '',
  cardProfilePath: '',
  torvekBaseUrl: '',
  hubBaseUrl: '',
  depositPath: '',
  withdrawalPath: '',
  transferPath: '',
  returnToPath: '',
  createAccountPath: '',
  fundingHistoryPath: '',
  bankAccountPath: '',
  changePiuPath: '',
};

/**
 * Each call returns a new object, but `paths` is the same shared object in all of them and must
 * not be changed in place.
 */
const fundingSettings = (createBankAccountPath = '') => ({
  api: { url: '' },
  qnTracking: { env: 'dev', url: '' },
  paths: emptyFundingPaths,
  cardProfiles: { maxDuplicatedProfiles: 5 },
  segment: { trackUrl: '', enabled: true, environment: 'staging' },
  allowedDivisions: [] as number[],
  halvixDepositMobileUrl: '',
  cardProfilesURL: '',
  depositURL: '',
  cache: { expiry_seconds: 0 },
  createBankAccountPath,
});

/** Defines the type of the environment settings. Web builds can serve their own as "/environment.json". */
export const emptyEnvironmentJson = {
  auth0: { audience: '', client_id: '', domain: '', user_details: '' },
  environment: '',
  sentry: { dsn: '', environment: '', enabled: false },
  segment: { enabled: false, environment: '' } as { enabled: boolean; environment: string; nativeTrackUrl?: string },
  qnTracking: { env: '', trackingUrl: '' },
  fundingSettings: fundingSettings(),
  hubApi: { host: '' },
  r10nApi: { host: '' },
  apps: {
    amp: '',
    ff: '',
    feclient: '',
    torvek: '',
    salesforce: '',
    kwp: '',
    mfa: '',
    hub: '',
    experiments: '',
    ihs: '',
    registration: '',
    torvekDesktop: { macOs: { live: '', demo: '' }, windows: { live: '', demo: '' } },
  },
  cache: { expiry_seconds: 0 } as { expiry_seconds?: number },
  statementsApi: { host: '' },
};
/**
 * All groups are required except the fields of `auth0`, so a record may pass an empty object
 * there, as the built-in ones do.
 */
export type EnvironmentRecord = Omit<typeof emptyEnvironmentJson, 'auth0'> & {
  auth0: Partial<(typeof emptyEnvironmentJson)['auth0']>;
};

/**
 * `registrationPath` is appended to the portal's address without a separator, so it must start
 * with a slash.
 */
function createEnvironmentRecord(environment: 'staging' | 'production', registrationPath: string): EnvironmentRecord {
  const urls = getServiceUrls(environment);
  const desktop = `${urls.publicSite}/downloads/desktop`;
  // Staging is reported as "stage", while production keeps its name. The crash report address and
  // the help site are taken from production in both cases.
  return {
    auth0: {},
    environment: environment === 'staging' ? 'stage' : environment,
    sentry: {
      dsn: getServiceUrls('production').crashReports,
      environment: environment === 'staging' ? 'stage' : environment,
      enabled: true,
    },
    segment: {
      enabled: true,
      environment: environment === 'staging' ? 'stage' : environment,
      nativeTrackUrl: urls.tracking,
    },
    qnTracking: { env: '', trackingUrl: '' },
    fundingSettings: fundingSettings(`${urls.hubSite}/funding/bank-accounts/add-new-account`),
    hubApi: { host: urls.hub },
    r10nApi: { host: urls.gateway },
    apps: {
      amp: urls.portalSite,
      ff: urls.fundingApp,
      feclient: urls.fundingSite,
      torvek: urls.publicSite,
      salesforce: `${getServiceUrls('production').publicSite}/help`,
      kwp: urls.tradingSite,
      mfa: `${urls.portalSite}/two-factor`,
      hub: urls.hubSite,
      experiments: urls.experiments,
      ihs: urls.taxPage,
      registration: urls.portalSite + registrationPath,
      torvekDesktop: {
        macOs: { live: `${desktop}/macos-live`, demo: `${desktop}/macos-demo` },
        windows: { live: `${desktop}/windows-live`, demo: `${desktop}/windows-demo` },
      },
    },
    cache: { expiry_seconds: 1800 },
    statementsApi: { host: urls.statements },
  };
}

/** Uses getters, because the sandbox's address may not be known yet when this module is loaded on a phone. */
export const settingsByEnv = {
  // Builds a new record on every read, so two reads don't return the same object.
  get Dev() {
    return createEnvironmentRecord('staging', '/apply');
  },
  get Prod() {
    return createEnvironmentRecord('production', '/apply/');
  },
} satisfies Record<HalvixEnv, EnvironmentRecord>;
