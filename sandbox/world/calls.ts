import { matchesPath } from './faults';

/** What arrived, as GET /control/calls tells it. */
export interface Call {
  at: number;
  method: string;
  path: string;
  query: Record<string, unknown>;
  body?: unknown;
  /** Missing while no answer has gone out. */
  status?: number;
  /** For streams and sockets: whether the line still stands. */
  open?: boolean;
}

const secretName = /token|nonce|password|secret|verifier|commit_sms|^code$|^authorization$/i;
const secretText = /sbx_[\w-]+|eyJ[\w-]+\.[\w-]+\.[\w-]*/g;
const numberName = /^(account_number|bank_account|card_number|iban|clabe|cvv)$/i;
/** An IBAN or a card's number, wherever it stands. */
const numberText = /\b([A-Z]{2}\d{2}[A-Z0-9]{11,30}|\d{15,19})\b/g;
const most = 5000;

const lastDigits = (number: string) => `…${number.slice(-4)}`;

/** A bank account's number goes by the same name as a bank's, and only its kind tells them apart. */
const isAccountNumber = (record: Record<string, unknown>, name: string) =>
  numberName.test(name) ||
  (name === 'identifier' && /^(account_number|iban|clabe)$/.test(String(record.identifier_type)));

function cleanText(record: Record<string, unknown>, name: string, text: string) {
  if (secretName.test(name)) return '…';
  // A file: a statement or a picture of a card.
  if (name === 'data') return `${text.length} characters`;
  if (isAccountNumber(record, name)) return lastDigits(text);
  return text.replace(secretText, '…').replace(numberText, lastDigits);
}

/** A copy without tokens, passwords and files, and with no more of a card's or bank account's number than its end. */
function withoutSecrets<Value>(value: Value): Value {
  if (value === undefined) return value;
  return JSON.parse(
    JSON.stringify(value, function clean(this: Record<string, unknown>, name: string, inner: unknown) {
      return typeof inner === 'string' ? cleanText(this, name, inner) : inner;
    }),
  );
}

/** The calls of the running scene, the oldest first. */
export class Calls {
  private calls: Call[] = [];

  add(call: Call): Call {
    const kept = { ...call, path: withoutSecrets(call.path), query: withoutSecrets(call.query) };
    this.calls.push(kept);
    if (this.calls.length > most) this.calls.shift();
    return kept;
  }

  setBody(call: Call, body: unknown) {
    if (body != null) call.body = Buffer.isBuffer(body) ? `${body.length} bytes` : withoutSecrets(body);
  }

  list(path = '*') {
    return this.calls.filter((call) => matchesPath(path, call.path)).map((call) => ({ ...call }));
  }

  clear() {
    this.calls = [];
  }
}
