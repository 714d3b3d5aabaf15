/** Location of a field: the request, followed by the path in its response. Example: "hub/v1/accounts .marl[].NAV" */
export type FieldPath = string;

/**
 * Removes IDs and dates, because they are different in each request. Streams have the same name as the request that
 * they continue.
 */
function getRequestName(url: string | URL, body?: unknown) {
  const path = new URL(url).pathname.replace('/api/', '').replace(/\/stream$/, '');
  const operation = typeof body === 'string' ? /"operationName":"(\w+)"/.exec(body)?.[1] : undefined;
  return [path.replace(/(?<=\/)[^/]*\d{2}[^/]*/g, '*'), operation].filter(Boolean).join(':');
}

/** Maximum number of requests. Scenarios need fewer, unless they reload endlessly. */
const MAX_CALLS = 200;

/** Field whose value is replaced in all responses, either with null or with an unknown value. */
export type FieldChange = { field: FieldPath; isUnknownValue: boolean };

const isEnumValue = (value: unknown): value is string => typeof value === 'string' && /^[A-Z][A-Z_]{2,}$/.test(value);
/** Instrument names are in capital letters, too, but aren't replaced, because any name would be valid. */
const instrumentFieldPattern = /(\.id|\.name|instruments?(\[\])?|symbols?(\[\])?)$/i;
/**
 * Different values get different replacements, so that the app can still distinguish them. Currency codes keep their
 * length of three letters.
 */
const createUnknownValue = (value: string) => (value.length === 3 ? `Q${value.slice(1)}` : `NEW_${value}`);

/** Records the fields of all responses and streams, and applies the requested change to them. */
export function interceptResponses(requestedChange?: FieldChange) {
  const fields = new Set<FieldPath>();
  const enumFields = new Set<FieldPath>();
  let callCount = 0;

  const changeValue = (value: unknown, path: FieldPath): unknown => {
    if (isEnumValue(value) && !instrumentFieldPattern.test(path)) {
      enumFields.add(path);
      return requestedChange?.isUnknownValue && requestedChange.field === path ? createUnknownValue(value) : value;
    }
    if (Array.isArray(value)) return value.map((item) => changeValue(item, `${path}[]`));
    if (typeof value !== 'object' || value === null) return value;
    const changed = Object.entries(value).map(([key, item]) => {
      // Skips `__typename`, because the GraphQL client requests this field automatically.
      if (item === null || key === '__typename') return [key, item];
      const field = `${path}.${/^\d+$/.test(key) ? '*' : key}`;
      fields.add(field);
      return [
        key,
        requestedChange?.isUnknownValue === false && requestedChange.field === field ? null : changeValue(item, field),
      ];
    });
    return Object.fromEntries(changed);
  };
  const changeText = (text: string, name: string) =>
    text ? JSON.stringify(changeValue(JSON.parse(text), `${name} `)) : '';

  const changeEvents = (events: ReadableStream<Uint8Array>, name: string) => {
    const reader = events.getReader();
    const [decoder, encoder] = [new TextDecoder(), new TextEncoder()];
    return new ReadableStream<Uint8Array>({
      pull: async (controller) => {
        const { done, value } = await reader.read();
        if (done) return controller.close();
        const text = decoder.decode(value, { stream: true });
        controller.enqueue(
          encoder.encode(text.replace(/^data: (.*)$/gm, (_, data) => `data: ${changeText(data, name)}`)),
        );
      },
      cancel: (reason) => reader.cancel(reason),
    });
  };

  return {
    changes: (): FieldChange[] => [
      ...[...fields].map((field) => ({ field, isUnknownValue: false })),
      ...[...enumFields].map((field) => ({ field, isUnknownValue: true })),
    ],
    isWithinCallLimit: () => callCount < MAX_CALLS,

    tapFetch:
      (call: typeof fetch): typeof fetch =>
      async (url, init) => {
        callCount += 1;
        if (callCount >= MAX_CALLS) return new Promise(() => undefined);
        const response = await call(url, init);
        const { status, headers } = response;
        const name = getRequestName(url as string, init?.body);
        const type = headers.get('content-type') ?? '';
        if (!response.ok || !response.body || name.startsWith('/control')) return response;
        if (type.includes('event-stream')) return new Response(changeEvents(response.body, name), { status, headers });
        if (!type.includes('json')) return response;
        return new Response(changeText(await response.text(), name), { status, headers });
      },

    /** Changes the data in the payload of socket messages. */
    tapSocket: (Socket: typeof WebSocket) =>
      new Proxy(Socket, {
        construct: (_, [url, protocol]: [string, string?]) => {
          let onMessage: WebSocket['onmessage'] = null;
          const handleMessage = ({ data }: MessageEvent<string>) => {
            const message = JSON.parse(data) as { payload?: { data?: unknown } };
            if (message.payload?.data)
              message.payload.data = changeValue(message.payload.data, `${getRequestName(url)} `);
            onMessage?.call(socket, { data: JSON.stringify(message) } as MessageEvent);
          };
          const socket: WebSocket = Object.defineProperty(new Socket(url, protocol), 'onmessage', {
            get: () => handleMessage,
            set: (handler: typeof onMessage) => {
              onMessage = handler;
            },
          });
          return socket;
        },
      }),
  };
}
