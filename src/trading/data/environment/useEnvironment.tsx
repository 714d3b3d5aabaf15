import { createContext, type ReactNode, useContext } from 'react';
import { useAppConfig, type EnvironmentType } from '~/app-shell/trading-config';
import { cookies } from '~/platform/cookies';
import { deviceInfo } from '~/platform/deviceInfo';
import { buildEnvironment } from '~/platform/environments';
import { type EnvironmentConfig, getEnvironmentConfig } from './environmentConfig';

/** If there are several cookies, the first match in this list is used. */
const environmentByCookie: [cookie: string, environment: EnvironmentType][] = [
  ['LIVE', 'production'],
  ['STAGE', 'staging'],
  ['UAT', 'uat'],
];

/**
 * Returns the environment to use if the host doesn't specify one. In browsers it depends on a cookie, on phones on the
 * build.
 */
export function webEnvironment(): EnvironmentType {
  if (deviceInfo.platform !== 'web') return buildEnvironment;
  const cookieValues = cookies.getAll('environment');
  return environmentByCookie.find(([cookie]) => cookieValues.includes(cookie))?.[1] ?? 'development';
}

export const EnvironmentContext = createContext<EnvironmentConfig | undefined>(undefined);

export function EnvironmentProvider({ children }: { children?: ReactNode }) {
  // The bridge store always provides an environment, but other hosts may not.
  const environment = useAppConfig().environment as EnvironmentType | undefined;
  return (
    <EnvironmentContext value={getEnvironmentConfig(environment ?? webEnvironment())}>{children}</EnvironmentContext>
  );
}

export const useEnvironment = (): EnvironmentConfig =>
  useContext(EnvironmentContext) ?? getEnvironmentConfig(webEnvironment());
