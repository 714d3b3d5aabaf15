export const BROKER_DOMAIN = 'torvek.example';

/** Matches the company's domain and its subdomains, but not other domains that end with the same text. */
export const TORVEK_ORIGINS: readonly RegExp[] = [
  new RegExp(`^https://([^/]+\\.)?${BROKER_DOMAIN.replaceAll('.', '\\.')}$`),
];

/** Whether the URL's origin matches one of the patterns. Invalid URLs never match. */
export function isOriginAllowed(origins: readonly RegExp[], address: string): boolean {
  try {
    const { origin } = new URL(address);
    return origins.some((pattern) => pattern.test(origin));
  } catch {
    return false;
  }
}
