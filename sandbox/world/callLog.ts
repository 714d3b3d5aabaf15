import { matchesPathPattern } from './faults';

/** Received request or socket, as returned by GET /control/calls. */
export interface RecordedCall {
  at: number;
  method: string;
  path: string;
  query: Record<string, unknown>;
  body?: unknown;
  /** Undefined until the response has been sent. */
  status?: number;
  /** Whether a stream or socket is still connected. Undefined for other calls. */
  open?: boolean;
}

const secretFieldPattern = /token|nonce|password|secret|verifier|commit_sms|^code$|^authorization$/i;
const secretTextPattern = /sbx_[\w-]+|eyJ[\w-]+\.[\w-]+\.[\w-]*/g;
const accountNumberFieldPattern = /^(account_number|bank_account|card_number|iban|clabe|cvv)$/i;
/** Matches IBANs and card numbers anywhere in a string. */
const accountNumberPattern = /\b([A-Z]{2}\d{2}[A-Z0-9]{11,30}|\d{15,19})\b/g;
const maxCalls = 5000;

const maskNumber = (number: string) => `…${number.slice(-4)}`;

/** `identifier` contains either an account number or a bank code, depending on `identifier_type`. */
const isAccountNumberField = (record: Record<string, unknown>, name: string) =>
  accountNumberFieldPattern.test(name) ||
  (name === 'identifier' && /^(account_number|iban|clabe)$/.test(String(record.identifier_type)));

function redactText(record: Record<string, unknown>, name: string, text: string) {
  if (secretFieldPattern.test(name)) return '…';
  // This field contains a file, such as a bank statement or card image.
  if (name === 'data') return `${text.length} characters`;
  if (isAccountNumberField(record, name)) return maskNumber(text);
  return text.replace(secretTextPattern, '…').replace(accountNumberPattern, maskNumber);
}

/** Returns a copy without tokens, passwords and files. Card and bank account numbers are masked. */
function redactSecrets<Value>(value: Value): Value {
  if (value === undefined) return value;
  return JSON.parse(
    JSON.stringify(value, function clean(this: Record<string, unknown>, name: string, inner: unknown) {
      return typeof inner === 'string' ? redactText(this, name, inner) : inner;
    }),
  );
}

/** Calls received in the current scene, oldest first. */
export class CallLog {
  private calls: RecordedCall[] = [];

  add(call: RecordedCall): RecordedCall {
    const kept = { ...call, path: redactSecrets(call.path), query: redactSecrets(call.query) };
    this.calls.push(kept);
    if (this.calls.length > maxCalls) this.calls.shift();
    return kept;
  }

  setBody(call: RecordedCall, body: unknown) {
    if (body != null) call.body = Buffer.isBuffer(body) ? `${body.length} bytes` : redactSecrets(body);
  }

  list(path = '*') {
    return this.calls.filter((call) => matchesPathPattern(path, call.path)).map((call) => ({ ...call }));
  }

  clear() {
    this.calls = [];
  }
}
