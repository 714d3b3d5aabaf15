/**
 * Where the trading app keeps something of one user on this device. The engine's live accounts carry the user's number;
 * those who have none share one place.
 */
export const getTradingStorageKey = (engineAccountId: string | undefined, key: string) =>
  `${engineAccountId?.split('-')[2] ?? 'undefined'}@quenro@${key}`;
