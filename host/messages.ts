export type Environment = 'PRODUCTION' | 'STAGING' | 'UAT';
export type Theme = 'dark' | 'light';

/** The account as the screens are told of it. */
export type SelectedAccount = { id: string; type: string; fund: string; division: number };

/** What the host keeps for the screens; they read it when they mount and hear of each change. */
export type HostState = {
  environment: Environment;
  locale: string;
  theme: Theme;
  flavour: 'PRACTICE' | 'TRADE';
  accountListHidden: boolean;
  nativeConfigs: {
    language: string;
    remoteConfigs?: Record<string, boolean>;
    buildVersion?: string;
    bundleVersion?: string;
  };
  nativeSelectedAccount?: SelectedAccount;
};

/** Fields of a message come from a screen, so nothing is taken for granted. */
export function getRecord(message: Record<string, unknown>, field: string): Record<string, unknown> {
  const value = message[field];
  return typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};
}

export const formatField = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? `${value}` : '-';
