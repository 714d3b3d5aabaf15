export type Environment = 'PRODUCTION' | 'STAGING' | 'UAT';
export type Theme = 'dark' | 'light';

/** Selected account, as sent to the screens. */
export type SelectedAccount = { id: string; type: string; fund: string; division: number };

/** State that the host stores for the screens. They read it on mount and are notified of each change. */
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

/** Returns an empty object if the field isn't an object, because messages from screens aren't validated. */
export function getObjectField(message: Record<string, unknown>, field: string): Record<string, unknown> {
  const value = message[field];
  return typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};
}

export const formatField = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? `${value}` : '-';
