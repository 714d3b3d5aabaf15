/** Texts that must never leave the app in a report, newest last. */
const known: string[] = [];
const remembered = 20;
const removed = '[removed]';

/** Called by whoever holds a token, so that its very text disappears from reports wherever it turns up. */
export function markSecret(text: string | undefined) {
  if (!text || known.includes(text)) return;
  known.push(text);
  if (known.length > remembered) known.shift();
}

const secretField = /token|claims|authorization|password|secret|cookie/i;
const patterns = [
  /\beyJ[\w-]+\.[\w-]+\.[\w-]*/g,
  /\bBearer\s+[^\s"',;]+/gi,
  /(?<=(token|authorization|password|secret)["']?\s*[=:]\s*["']?)[^\s"',;&}]+/gi,
];

function clean(text: string) {
  const withoutKnown = known.reduce((rest, secret) => rest.replaceAll(secret, removed), text);
  return patterns.reduce((rest, pattern) => rest.replace(pattern, removed), withoutKnown);
}

/** A copy of a text or plain record without tokens, passwords and claims. */
export function withoutSecrets<T>(value: T): T;
export function withoutSecrets(value: unknown): unknown {
  if (typeof value === 'string') return clean(value);
  if (Array.isArray(value)) return value.map((item: unknown) => withoutSecrets(item));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, secretField.test(name) ? removed : withoutSecrets(field)]),
  );
}
