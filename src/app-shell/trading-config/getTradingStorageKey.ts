/**
 * Returns the storage key for a user's trading data on this device. The key contains the user's number, taken from the
 * ID of a live engine account. Users without such an account share a key.
 */
export const getTradingStorageKey = (engineAccountId: string | undefined, key: string) =>
  `${engineAccountId?.split('-')[2] ?? 'undefined'}@quenro@${key}`;
