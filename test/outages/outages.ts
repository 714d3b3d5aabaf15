import { type Fault } from '~sandbox';

/** Ways in which requests can fail. To test another one, add a line here. */
export const outages = {
  'server error': { kind: 'status', status: 500 },
  'overloaded server': { kind: 'status', status: 429, headers: { 'retry-after': '20' } },
  'rejected tokens': { kind: 'status', status: 401 },
  'WiFi login page': { kind: 'status', status: 200, body: '<html><body>Welcome! Please log in.</body></html>' },
  'no response': { kind: 'hang' },
} satisfies Record<string, Omit<Fault, 'path'>>;

export type OutageKind = keyof typeof outages;

export const allOutageKinds = Object.keys(outages) as OutageKind[];
/**
 * Outages that are also simulated for single endpoints and for nested pages. All other outages affect a page in the
 * same way as one of these.
 */
export const mainOutageKinds: readonly OutageKind[] = ['server error', 'rejected tokens'];

/** Additional text that a page may show during and after an outage. Any other additional text counts as incorrect. */
export const allowedTexts = [
  /^Something went wrong/,
  /^Please try (again|reloading the page)/,
  /^(Try again|Reload)$/i,
  /^Loading/,
  / could not be loaded$/,
  /^No connection/,
  /^Check your connection and try again$/,
  /^Failed to get the support code/,
  /^If you still require help/,
  /^(Close|Go back)$/,
  /^(Add|Withdraw) Funds$/,
  /^Your session has ended/,
  /^Error$/,
  /^-$/,
];

/** Buttons that reload the page. */
export const retryButtonPattern = /^(Try again|Reload|Refresh code)$/i;
