/** The maker's own domain. */
export const TORVEK_DOMAIN = 'torvek.example';

/** The origins of that domain and of everything below it; another domain that ends in the same letters isn't one. */
export const TORVEK_ORIGINS: readonly RegExp[] = [
  new RegExp(`^https://([^/]+\\.)?${TORVEK_DOMAIN.replaceAll('.', '\\.')}$`),
];

/** Whether an address belongs to one of the origins. */
export function isOriginAllowed(origins: readonly RegExp[], address: string): boolean {
  try {
    const { origin } = new URL(address);
    return origins.some((pattern) => pattern.test(origin));
  } catch {
    return false;
  }
}
