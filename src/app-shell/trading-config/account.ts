export const TradingAccountType = {
  KGM: 'KGM',
  KEL: 'KEL',
  CRYPTO: 'CRYPTO',
  ZELMO: 'ZELMO',
  MARL: 'MARL',
  KJ: 'KJ',
  PT: 'PT',
} as const;
export type TradingAccountType = (typeof TradingAccountType)[keyof typeof TradingAccountType];

export const Fund = { LIVE: 'LIVE', DEMO: 'DEMO' } as const;
export type Fund = (typeof Fund)[keyof typeof Fund];

/** Sentinel for accounts whose division the host doesn't report. No real division has this number. */
export const INVALID_DIVISION = -1;

export type SelectedAccount = {
  /** Account ID, or an empty string if no account is selected. */
  id: string;
  type?: TradingAccountType;
  fund: Fund;
  server?: string;
  division: number;
};

type ServerIds = { live: string; demo: string };

const torvekServerIds: ServerIds = { live: 'torvek', demo: 'torvek-demo' };
const serverIds: Record<TradingAccountType, ServerIds> = {
  KGM: torvekServerIds,
  KEL: torvekServerIds,
  CRYPTO: torvekServerIds,
  ZELMO: { live: 'zelmo', demo: 'zelmo' },
  MARL: { live: 'marl', demo: 'marl-demo' },
  KJ: { live: 'kj', demo: 'kj-demo' },
  PT: { live: 'kpt', demo: 'kpt' },
};

/** Returns the ID of the server that holds accounts of this type and fund. */
export function mapTypeAndFundToServer(type: TradingAccountType | undefined, fund: string | undefined) {
  if (!type || !Object.hasOwn(serverIds, type)) return undefined;
  return serverIds[type][fund === Fund.LIVE ? 'live' : 'demo'];
}

/** Returns undefined for unknown codes. */
export const parseAccountType = (code: string | undefined): TradingAccountType | undefined =>
  Object.values(TradingAccountType).find((type) => type === code);

/** Selected account as reported by the host. */
export type HostAccount = { id?: string; type?: string; fund?: string; division?: number };

/** Converts the account reported by the host, whose ID is "NOT_AVAILABLE" if no account is selected. */
export function toSelectedAccount(account: HostAccount | undefined): SelectedAccount {
  const type = parseAccountType(account?.type);
  const fund = account?.fund === Fund.DEMO ? Fund.DEMO : Fund.LIVE;
  return {
    id: !account?.id || account.id === 'NOT_AVAILABLE' ? '' : account.id,
    type,
    fund,
    server: mapTypeAndFundToServer(type, fund),
    division: account?.division ?? INVALID_DIVISION,
  };
}
