import { type BuildEnvironment, getServiceUrls } from '~/platform/environments';

/** Build environments of the funding package. */
export const HALVIX_ENV = { Dev: 'DEV', UAT: 'UAT', Stage: 'STAGE', Prod: 'PROD' } as const;
export type HALVIX_ENV = (typeof HALVIX_ENV)[keyof typeof HALVIX_ENV];

/** Environment whose services are used. Development builds use the UAT services, except for funding. */
const buildEnvironments: Record<HALVIX_ENV, BuildEnvironment> = {
  DEV: 'uat',
  UAT: 'uat',
  STAGE: 'staging',
  PROD: 'production',
};

const labels: Record<HALVIX_ENV, string> = { DEV: 'dev', UAT: 'UAT', STAGE: 'stage', PROD: 'prod' };

export const defaultCardProfiles = { maxDuplicatedProfiles: 5 };

/** Returns the funding routes and the websites that they link to. */
export function getPathsConfigByEnv(env: HALVIX_ENV = HALVIX_ENV.Prod) {
  const { publicSite, hubSite } = getServiceUrls(buildEnvironments[env]);
  return {
    accountsPath: '/accounts',
    baseUrl: '/',
    cardProfilePath: 'card-profiles',
    torvekBaseUrl: publicSite,
    hubBaseUrl: hubSite,
    depositPath: '/deposit',
    withdrawalPath: '/withdraw',
    transferPath: '/transfer',
    returnToPath: getServiceUrls('production').fundingSite,
    createAccountPath: '/add-new-account',
    fundingHistoryPath: '/funding-history',
    bankAccountPath: '/funding-accounts',
    changePiuPath: '',
  };
}
export type FundingPaths = ReturnType<typeof getPathsConfigByEnv>;

export const defaultPaths: Readonly<FundingPaths> = getPathsConfigByEnv();

/**
 * `SettingsProvider` calls this function instead of using a constant, because a phone may not have the sandbox's
 * address at startup.
 */
export function getSettings(env: HALVIX_ENV = HALVIX_ENV.Prod) {
  const services = getServiceUrls(buildEnvironments[env]);
  const { funding, fundingSite } = env === HALVIX_ENV.Dev ? getServiceUrls('development') : services;
  // In staging and production, the funding pages are part of the hub.
  const isInHub = env === HALVIX_ENV.Stage || env === HALVIX_ENV.Prod;
  const fundingPages = isInHub ? `${services.hubSite}/funding` : fundingSite;
  return {
    api: { url: funding },
    paths: getPathsConfigByEnv(env),
    cardProfiles: defaultCardProfiles,
    segment: { enabled: true, environment: labels[env], trackUrl: services.tracking },
    qnTracking: { env: '', url: '' },
    allowedDivisions: env === HALVIX_ENV.Prod ? ['1'] : ['1', '4'],
    halvixDepositMobileUrl: `${isInHub ? services.hubSite : fundingSite}/mobile/deposit`,
    cardProfilesURL: `${fundingPages}/card-profiles`,
    depositURL: `${fundingPages}/deposit`,
    createBankAccountPath: `${services.hubSite}/funding/bank-accounts/add-new-account`,
    cache: { expiry_seconds: 1800 },
  };
}
export type FundingSettings = ReturnType<typeof getSettings>;
