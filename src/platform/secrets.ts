/** Tokens that must be removed from logs and crash reports, newest last. */
const knownSecrets: string[] = [];
const MAX_KNOWN_SECRETS = 20;
const REDACTED_TEXT = '[removed]';

/** Registers a token, so that it is removed from later logs and crash reports. */
export function registerSecret(text: string | undefined) {
  if (!text || knownSecrets.includes(text)) return;
  knownSecrets.push(text);
  if (knownSecrets.length > MAX_KNOWN_SECRETS) knownSecrets.shift();
}

const secretFieldPattern =
  /token|claims|authorization|password|secret|cookie|nonce|cvv|cvc|iban|encoded|(card|bank|account|routing)_?(number|no)$/i;
const secretPatterns = [
  /\beyJ[\w-]+\.[\w-]+\.[\w-]*/g,
  /\bBearer\s+[^\s"',;]+/gi,
  /(?<=(token|nonce|authorization|password|secret)["']?\s*[=:]\s*["']?)[^\s"',;&}]+/gi,
  // Base64-encoded images, for example of a scanned card.
  /[A-Za-z0-9+/]{300,}={0,2}/g,
  // IBANs.
  /\b[A-Z]{2}\d{2}( ?[A-Z0-9]{4}){3,7}( ?[A-Z0-9]{1,3})?\b/g,
];

/**
 * 13 to 19 digits, possibly in groups. Timestamps and IDs can have the same length, but rarely have a valid check
 * digit.
 */
const cardNumber = /\b[2-6](?:[ -]?\d){12,18}\b/g;

function hasValidCheckDigit(text: string) {
  const digits = text.replaceAll(/\D/g, '');
  const sum = Array.from(digits, Number)
    .reverse()
    .reduce((total, digit, index) => total + (index % 2 ? (digit * 2 > 9 ? digit * 2 - 9 : digit * 2) : digit), 0);
  return sum % 10 === 0;
}

function redactText(text: string) {
  const withoutKnownSecrets = knownSecrets.reduce((rest, secret) => rest.replaceAll(secret, REDACTED_TEXT), text);
  return secretPatterns
    .reduce((rest, pattern) => rest.replace(pattern, REDACTED_TEXT), withoutKnownSecrets)
    .replace(cardNumber, (digits) => (hasValidCheckDigit(digits) ? REDACTED_TEXT : digits));
}

/**
 * Returns a copy of a string, array or plain object without tokens, passwords and claims, and without the numbers and
 * images of cards and bank accounts.
 */
export function redactSecrets<T>(value: T): T;
export function redactSecrets(value: unknown): unknown {
  if (typeof value === 'string') return redactText(value);
  if (Array.isArray(value)) return value.map((item: unknown) => redactSecrets(item));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [
      name,
      secretFieldPattern.test(name) ? REDACTED_TEXT : redactSecrets(field),
    ]),
  );
}
