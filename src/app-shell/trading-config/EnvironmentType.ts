import { type BuildEnvironment } from '~/platform/environments';

/** The environments of the trading package; `development` is never the host's choice. */
export const EnvironmentType = {
  development: 'development',
  uat: 'uat',
  staging: 'staging',
  production: 'production',
} as const satisfies Record<BuildEnvironment, BuildEnvironment>;
export type EnvironmentType = BuildEnvironment;
