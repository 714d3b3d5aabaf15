/** The company's own domain. */
export const TORVEK_DOMAIN = 'torvek.example';

/** Origins of this domain and its subdomains. Other domains that end with the same characters don't match. */
export const TORVEK_ORIGINS: readonly RegExp[] = [
  new RegExp(`^https://([^/]+\\.)?${TORVEK_DOMAIN.replaceAll('.', '\\.')}$`),
];

/** Whether the URL belongs to one of the origins. */
export function isOriginAllowed(origins: readonly RegExp[], address: string): boolean {
  try {
    const { origin } = new URL(address);
    return origins.some((pattern) => pattern.test(origin));
  } catch {
    return false;
  }
}
