/** The maker's own domain. */
export const OWN_DOMAIN = 'torvek.example';

/** The origins of that domain and of everything below it; another domain that ends in the same letters isn't one. */
export const OWN_ORIGINS: readonly RegExp[] = [new RegExp(`^https://([^/]+\\.)?${OWN_DOMAIN.replaceAll('.', '\\.')}$`)];

/** Whether an address belongs to one of the origins. */
export function isAmong(origins: readonly RegExp[], address: string): boolean {
  try {
    const { origin } = new URL(address);
    return origins.some((pattern) => pattern.test(origin));
  } catch {
    return false;
  }
}
