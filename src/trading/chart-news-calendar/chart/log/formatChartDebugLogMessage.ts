/** Raw text if the message isn't JSON, otherwise a summary and a truncated copy. */
export type FormattedLogMessage =
  | { kind: 'raw'; text: string }
  | { kind: 'structured'; title: string; summaryLines: string[]; expandedBody: string };

type Fields = Record<string, unknown>;

/**
 * The root value has depth 0, so nested values are copied down to depth 8 and anything at depth 9
 * becomes `[depth]`.
 */
const MAX_DEPTH = 8;
const MAX_TEXT_LENGTH = 160;
const MAX_ITEMS = 4;
const MAX_KEYS = 24;

const truncate = (text: string, length: number) => (text.length > length ? `${text.slice(0, length)}…` : text);
const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
/**
 * Strings are returned as they are, because `JSON.stringify` would put quotes around them.
 */
const stringify = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));

/** Returns a truncated copy, so that a long list of candles doesn't fill the log. */
function truncateValue(value: unknown, depth = 0): unknown {
  if (depth > MAX_DEPTH) return '[depth]';
  if (typeof value === 'string') return truncate(value, MAX_TEXT_LENGTH);
  if (Array.isArray(value)) {
    const items = value.slice(0, MAX_ITEMS).map((item) => truncateValue(item, depth + 1));
    // The marker is an extra item after the four kept ones: an array of 500 candles becomes four
    // candles and `… +496 more`.
    return value.length > MAX_ITEMS ? [...items, `… +${value.length - MAX_ITEMS} more`] : items;
  }
  if (!isRecord(value)) return value;
  const fields = Object.entries(value);
  const copy = fields.slice(0, MAX_KEYS).map(([key, inner]) => [key, truncateValue(inner, depth + 1)]);
  // The marker is added as a field, so an object with 30 fields keeps the first 24 and gets `"…":
  // "+6 keys"`.
  if (fields.length > MAX_KEYS) copy.push(['…', `+${fields.length - MAX_KEYS} keys`]);
  return Object.fromEntries(copy);
}

export function formatChartDebugLogMessage(text: string): FormattedLogMessage {
  let value: unknown;
  try {
    value = JSON.parse(text);
  } catch {
    return { kind: 'raw', text };
  }
  // Reads `value` from the enclosing function, so it may only be called once parsing has
  // succeeded. The expanded body covers the whole message, whichever summary lines are passed.
  const structured = (title: string, summaryLines: string[] = []): FormattedLogMessage => ({
    kind: 'structured',
    title,
    summaryLines,
    expandedBody: JSON.stringify(truncateValue(value), null, 2),
  });
  // Valid JSON without a string `type`, such as an array, a number or `null`, has no message name
  // to show, so it gets a generic title and no summary.
  if (!isRecord(value) || typeof value.type !== 'string') return structured('JSON');
  const { type, requestId, payload } = value;
  const id = typeof requestId === 'string' && requestId ? [`requestId: ${truncate(requestId, 72)}`] : [];
  return structured(type, [...id, ...formatPayload(type, payload)]);
}

function formatPayload(type: string, payload: unknown): string[] {
  // The loose comparison also matches `undefined`, which is what a message without a payload has
  // here, since `JSON.stringify` drops undefined fields.
  if (payload == null) return ['payload: null'];
  if (typeof payload !== 'object') return [`payload: ${truncate(stringify(payload), 120)}`];
  const fields = payload as Fields;
  // The candles are in a `payload` field inside the message's own payload. If that field isn't an
  // array, the checks below run and the message normally ends up as the shortened JSON of the last
  // line.
  if (type.includes('CANDLE_PAYLOAD') && Array.isArray(fields.payload)) return summariseCandles(fields.payload);
  if (type.includes('REQUEST_CANDLES')) return formatCandleRequest(fields);
  if ((type.includes('SYMBOL_PAYLOAD') || type === 'REQUEST_SYMBOL_INFO') && isRecord(fields.payload)) {
    const lines = formatInstrument(fields.payload);
    // An instrument with none of the known fields falls through, so the log still shows something
    // about it.
    if (lines.length > 0) return lines;
  }
  if (/INITIAL_DATA|AUTH_TOKEN|AUTH_DATA/.test(type))
    return Object.entries(fields)
      .slice(0, 8)
      .map(
        ([name, value]) =>
          `${name}: ${value !== null && typeof value === 'object' ? '{…}' : truncate(stringify(value), 36)}`,
      );
  return [truncate(JSON.stringify(payload), 200)];
}

function summariseCandles(candles: unknown[]) {
  if (candles.length === 0) return ['bars: 0'];
  const formatTime = (candle: unknown) => stringify((candle as { time?: unknown } | null)?.time ?? '?');
  // Takes the first and last elements rather than the earliest and latest times, so the range is
  // only right for candles sorted by time. A null candle or a missing time is shown as `?`.
  return [`bars: ${candles.length}`, `time: ${formatTime(candles[0])} → ${formatTime(candles.at(-1))}`];
}

function formatCandleRequest(request: Fields) {
  const { chartSymbol, chartInterval, chartFrom, chartTo, chartCountBack } = request;
  const lines = [];
  if (typeof chartSymbol === 'string') lines.push(`symbol: ${chartSymbol}`);
  if (typeof chartInterval === 'string') lines.push(`interval: ${chartInterval}`);
  // Both ends are needed for the length: 60000 and 120000 give `range: 60000 → 120000 (60000 ms)`.
  if (typeof chartFrom === 'number' && typeof chartTo === 'number')
    lines.push(`range: ${chartFrom} → ${chartTo} (${chartTo - chartFrom} ms)`);
  if (typeof chartCountBack === 'number') lines.push(`countBack: ${chartCountBack}`);
  return lines.length > 0 ? lines : [truncate(JSON.stringify(request), 160)];
}

const formatInstrument = (instrument: Fields) =>
  ['name', 'displayName', 'instrument', 'symbol', 'category']
    .filter((name) => instrument[name] != null)
    .slice(0, 4)
    .map((name) => `${name}: ${truncate(stringify(instrument[name]), 48)}`);
