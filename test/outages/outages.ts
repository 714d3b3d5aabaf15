import { type Fault } from '~sandbox';

/** What becomes of calls. Another kind of trouble is one more line. */
export const outages = {
  'a server that fails': { kind: 'status', status: 500 },
  'a server that is overrun': { kind: 'status', status: 429, headers: { 'retry-after': '20' } },
  'refused tokens': { kind: 'status', status: 401 },
  'the page of a WiFi': { kind: 'status', status: 200, body: '<html><body>Welcome! Please log in.</body></html>' },
  silence: { kind: 'hang' },
} satisfies Record<string, Omit<Fault, 'path'>>;

export type OutageKind = keyof typeof outages;

export const allOutageKinds = Object.keys(outages) as OutageKind[];
/** The others do to a page what one of these does. */
export const mainOutageKinds: readonly OutageKind[] = ['a server that fails', 'refused tokens'];

/** What may stand on a page in trouble, and never does on a calm day. Whatever else appears there counts as untrue. */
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

/** The buttons that lead back. */
export const retryButtonPattern = /^(Try again|Reload|Refresh code)$/i;
