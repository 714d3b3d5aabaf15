/** Where a field stands: the call that brings it, then its place in the answer, as in "user/maintenance .data[].from". */
export type FieldPath = string;

/** Ids and dates differ from call to call, and a stream goes on with what was read before. */
function getRequestName(address: string | URL, body?: unknown) {
  const path = new URL(address).pathname.replace('/api/', '').replace(/\/stream$/, '');
  const operation = typeof body === 'string' ? /"operationName":"(\w+)"/.exec(body)?.[1] : undefined;
  return [path.replace(/(?<=\/)[^/]*\d{2}[^/]*/g, '*'), operation].filter(Boolean).join(':');
}

/** More than any way through the screens takes. */
const MAX_CALLS = 200;

/** One place in the answers where something else stands: a word that the app doesn't know yet, or null. */
export type FieldChange = { field: FieldPath; isUnknownValue: boolean };

const isEnumValue = (value: unknown): value is string => typeof value === 'string' && /^[A-Z][A-Z_]{2,}$/.test(value);
/** Instruments have names in capitals, too. There is no end of those, so that none is a new word. */
const instrumentFieldPattern = /(\.id|\.name|instruments?(\[\])?|symbols?(\[\])?)$/i;
/** Each word has its own, so that what was told apart still is. Currencies have three letters. */
const createUnknownValue = (word: string) => (word.length === 3 ? `Q${word.slice(1)}` : `NEW_${word}`);

/** Notes what could be otherwise in all that the back ends answer and stream, and makes the wanted change everywhere. */
export function interceptResponses(wanted?: FieldChange) {
  const fields = new Set<FieldPath>();
  const words = new Set<FieldPath>();
  let calls = 0;

  const change = (value: unknown, place: FieldPath): unknown => {
    if (isEnumValue(value) && !instrumentFieldPattern.test(place)) {
      words.add(place);
      return wanted?.isUnknownValue && wanted.field === place ? createUnknownValue(value) : value;
    }
    if (Array.isArray(value)) return value.map((entry) => change(entry, `${place}[]`));
    if (typeof value !== 'object' || value === null) return value;
    const changed = Object.entries(value).map(([key, entry]) => {
      // The client of the GraphQL service asks for the names of types by itself.
      if (entry === null || key === '__typename') return [key, entry];
      const field = `${place}.${/^\d+$/.test(key) ? '*' : key}`;
      fields.add(field);
      return [key, wanted?.isUnknownValue === false && wanted.field === field ? null : change(entry, field)];
    });
    return Object.fromEntries(changed);
  };
  const changeText = (text: string, name: string) => (text ? JSON.stringify(change(JSON.parse(text), `${name} `)) : '');

  const changeEvents = (events: ReadableStream<Uint8Array>, name: string) => {
    const reader = events.getReader();
    const [decoder, encoder] = [new TextDecoder(), new TextEncoder()];
    return new ReadableStream<Uint8Array>({
      pull: async (out) => {
        const { done, value } = await reader.read();
        if (done) return out.close();
        const text = decoder.decode(value, { stream: true });
        out.enqueue(encoder.encode(text.replace(/^data: (.*)$/gm, (_, data) => `data: ${changeText(data, name)}`)));
      },
      cancel: (reason) => reader.cancel(reason),
    });
  };

  return {
    changes: (): FieldChange[] => [
      ...[...fields].map((field) => ({ field, isUnknownValue: false })),
      ...[...words].map((field) => ({ field, isUnknownValue: true })),
    ],
    hasEnd: () => calls < MAX_CALLS,

    tapFetch:
      (call: typeof fetch): typeof fetch =>
      async (address, init) => {
        calls += 1;
        if (calls >= MAX_CALLS) return new Promise(() => undefined);
        const reply = await call(address, init);
        const { status, headers } = reply;
        const name = getRequestName(address as string, init?.body);
        const type = headers.get('content-type') ?? '';
        if (!reply.ok || !reply.body || name.startsWith('/control')) return reply;
        if (type.includes('event-stream')) return new Response(changeEvents(reply.body, name), { status, headers });
        if (!type.includes('json')) return reply;
        return new Response(changeText(await reply.text(), name), { status, headers });
      },

    /** What the service says over a socket stands in the data of its messages. */
    tapSocket: (Socket: typeof WebSocket) =>
      new Proxy(Socket, {
        construct: (_, [address, protocol]: [string, string?]) => {
          let hear: WebSocket['onmessage'] = null;
          const hearChanged = ({ data }: MessageEvent<string>) => {
            const message = JSON.parse(data) as { payload?: { data?: unknown } };
            if (message.payload?.data)
              message.payload.data = change(message.payload.data, `${getRequestName(address)} `);
            hear?.call(socket, { data: JSON.stringify(message) } as MessageEvent);
          };
          const socket: WebSocket = Object.defineProperty(new Socket(address, protocol), 'onmessage', {
            get: () => hearChanged,
            set: (hearer: typeof hear) => {
              hear = hearer;
            },
          });
          return socket;
        },
      }),
  };
}
