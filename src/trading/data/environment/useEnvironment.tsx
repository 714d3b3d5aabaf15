import { createContext, type ReactNode, useContext } from 'react';
import { useAppConfig, type EnvironmentType } from '~/app-shell/trading-config';
import { cookies } from '~/platform/cookies';
import { deviceInfo } from '~/platform/deviceInfo';
import { buildEnvironment } from '~/platform/environments';
import { type EnvironmentConfig, getEnvironmentConfig } from './environmentConfig';

/** In order of precedence, because there may be several cookies. */
const environmentByCookie: [cookie: string, environment: EnvironmentType][] = [
  ['LIVE', 'production'],
  ['STAGE', 'staging'],
  ['UAT', 'uat'],
];

/**
 * Returns the default environment for hosts that don't specify one. Depends on a cookie in browsers, and on the build
 * on phones.
 */
export function webEnvironment(): EnvironmentType {
  if (deviceInfo.platform !== 'web') return buildEnvironment;
  const cookieValues = cookies.getAll('environment');
  return environmentByCookie.find(([cookie]) => cookieValues.includes(cookie))?.[1] ?? 'development';
}

export const EnvironmentContext = createContext<EnvironmentConfig | undefined>(undefined);

export function EnvironmentProvider({ children }: { children?: ReactNode }) {
  // The type requires an environment, but apps that embed the trading package may not provide one.
  const environment = useAppConfig().environment as EnvironmentType | undefined;
  return (
    <EnvironmentContext value={getEnvironmentConfig(environment ?? webEnvironment())}>{children}</EnvironmentContext>
  );
}

export const useEnvironment = (): EnvironmentConfig =>
  useContext(EnvironmentContext) ?? getEnvironmentConfig(webEnvironment());
