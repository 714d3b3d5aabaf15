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

/** The division of an account whose host doesn't tell one; no real division has this number. */
export const INVALID_DIVISION = -1;

export type SelectedAccount = {
  /** Empty while the host has no account selected. */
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

/** The id of the server that holds an account of this type and fund. */
export function mapTypeAndFundToServer(type: TradingAccountType | undefined, fund: string | undefined) {
  if (!type || !Object.hasOwn(serverIds, type)) return undefined;
  return serverIds[type][fund === Fund.LIVE ? 'live' : 'demo'];
}

/** The host's account-type codes are the member names; any other code gives no type. */
export const parseAccountType = (code: string | undefined): TradingAccountType | undefined =>
  Object.values(TradingAccountType).find((type) => type === code);

/** What the host tells about its selected account. */
export type HostAccount = { id?: string; type?: string; fund?: string; division?: number };

/** The host's "NOT_AVAILABLE" stands for no account. */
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
