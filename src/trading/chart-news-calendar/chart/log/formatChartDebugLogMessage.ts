/** Raw when the text is no JSON, else a summary with a copy that has a bounded size. */
export type FormattedMessage =
  | { kind: 'raw'; text: string }
  | { kind: 'structured'; title: string; summaryLines: string[]; expandedBody: string };

type Fields = Record<string, unknown>;

const DEEPEST = 8;
const LONGEST_TEXT = 160;
const MOST_ITEMS = 4;
const MOST_KEYS = 24;

const cut = (text: string, length: number) => (text.length > length ? `${text.slice(0, length)}…` : text);
const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const asText = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));

/** A copy that stays small on the screen, however long a list of candles is. */
function limited(value: unknown, depth = 0): unknown {
  if (depth > DEEPEST) return '[depth]';
  if (typeof value === 'string') return cut(value, LONGEST_TEXT);
  if (Array.isArray(value)) {
    const items = value.slice(0, MOST_ITEMS).map((item) => limited(item, depth + 1));
    return value.length > MOST_ITEMS ? [...items, `… +${value.length - MOST_ITEMS} more`] : items;
  }
  if (!isRecord(value)) return value;
  const fields = Object.entries(value);
  const copy = fields.slice(0, MOST_KEYS).map(([key, inner]) => [key, limited(inner, depth + 1)]);
  if (fields.length > MOST_KEYS) copy.push(['…', `+${fields.length - MOST_KEYS} keys`]);
  return Object.fromEntries(copy);
}

export function formatChartDebugLogMessage(text: string): FormattedMessage {
  let value: unknown;
  try {
    value = JSON.parse(text);
  } catch {
    return { kind: 'raw', text };
  }
  const structured = (title: string, summaryLines: string[] = []): FormattedMessage => ({
    kind: 'structured',
    title,
    summaryLines,
    expandedBody: JSON.stringify(limited(value), null, 2),
  });
  if (!isRecord(value) || typeof value.type !== 'string') return structured('JSON');
  const { type, requestId, payload } = value;
  const id = typeof requestId === 'string' && requestId ? [`requestId: ${cut(requestId, 72)}`] : [];
  return structured(type, [...id, ...payloadLines(type, payload)]);
}

function payloadLines(type: string, payload: unknown): string[] {
  if (payload == null) return ['payload: null'];
  if (typeof payload !== 'object') return [`payload: ${cut(asText(payload), 120)}`];
  const fields = payload as Fields;
  if (type.includes('CANDLE_PAYLOAD') && Array.isArray(fields.payload)) return candleLines(fields.payload);
  if (type.includes('REQUEST_CANDLES')) return requestLines(fields);
  if ((type.includes('SYMBOL_PAYLOAD') || type === 'REQUEST_SYMBOL_INFO') && isRecord(fields.payload)) {
    const lines = symbolLines(fields.payload);
    if (lines.length > 0) return lines;
  }
  if (/INITIAL_DATA|AUTH_TOKEN|AUTH_DATA/.test(type))
    return Object.entries(fields)
      .slice(0, 8)
      .map(
        ([name, value]) => `${name}: ${value !== null && typeof value === 'object' ? '{…}' : cut(asText(value), 36)}`,
      );
  return [cut(JSON.stringify(payload), 200)];
}

function candleLines(candles: unknown[]) {
  if (candles.length === 0) return ['bars: 0'];
  const timeOf = (candle: unknown) => asText((candle as { time?: unknown } | null)?.time ?? '?');
  return [`bars: ${candles.length}`, `time: ${timeOf(candles[0])} → ${timeOf(candles.at(-1))}`];
}

function requestLines(request: Fields) {
  const { chartSymbol, chartInterval, chartFrom, chartTo, chartCountBack } = request;
  const lines = [];
  if (typeof chartSymbol === 'string') lines.push(`symbol: ${chartSymbol}`);
  if (typeof chartInterval === 'string') lines.push(`interval: ${chartInterval}`);
  if (typeof chartFrom === 'number' && typeof chartTo === 'number')
    lines.push(`range: ${chartFrom} → ${chartTo} (${chartTo - chartFrom} ms)`);
  if (typeof chartCountBack === 'number') lines.push(`countBack: ${chartCountBack}`);
  return lines.length > 0 ? lines : [cut(JSON.stringify(request), 160)];
}

const symbolLines = (instrument: Fields) =>
  ['name', 'displayName', 'instrument', 'symbol', 'category']
    .filter((name) => instrument[name] != null)
    .slice(0, 4)
    .map((name) => `${name}: ${cut(asText(instrument[name]), 48)}`);
