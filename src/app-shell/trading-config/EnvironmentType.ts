import { type BuildEnvironment } from '~/platform/environments';

/** Environments of the trading package. The host never selects `development`. */
export const EnvironmentType = {
  development: 'development',
  uat: 'uat',
  staging: 'staging',
  production: 'production',
} as const satisfies Record<BuildEnvironment, BuildEnvironment>;
export type EnvironmentType = BuildEnvironment;
