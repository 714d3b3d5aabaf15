import { enqueueTask } from './eventLoop';
import { copyIntoEngine, environment } from './engineEnvironment';
import type { SharedObject as Shared } from './expoModules';

type ResponseState = 'initialized' | 'started' | 'received' | 'streaming' | 'completed' | 'cancelled' | 'error';
type ResponseHead = {
  status: number;
  statusText: string;
  headers: [string, string][];
  url: string;
  redirected: boolean;
};

const emptyResponseHead: ResponseHead = { status: -1, statusText: '', headers: [], url: '', redirected: false };

/**
 * Simulates Expo's `fetch` module, with the same states as NativeResponse.kt. Chunks that arrive before the body is
 * read are buffered.
 */
export function createExpoFetchModule(SharedObject: typeof Shared) {
  class NativeResponse extends SharedObject {
    #state: ResponseState = 'initialized';
    #head = emptyResponseHead;
    #failure = '';
    #chunks: Uint8Array[] = [];
    #stateListeners: { states: ResponseState[]; resolve: (state: ResponseState) => void }[] = [];
    #isUsed = false;

    get bodyUsed() {
      return this.#isUsed;
    }
    get _rawHeaders() {
      return this.#head.headers;
    }
    get status() {
      return this.#head.status;
    }
    get statusText() {
      return this.#head.statusText;
    }
    get url() {
      return this.#head.url;
    }
    get redirected() {
      return this.#head.redirected;
    }

    setState(state: ResponseState) {
      this.#state = state;
      const resolved = this.#stateListeners.filter(({ states }) => states.includes(state));
      this.#stateListeners = this.#stateListeners.filter((listener) => !resolved.includes(listener));
      for (const { resolve } of resolved) resolve(state);
    }
    waitForState(...states: ResponseState[]) {
      return new Promise<ResponseState>((resolve) => {
        if (states.includes(this.#state)) resolve(this.#state);
        else this.#stateListeners.push({ states, resolve });
      });
    }
    get failure() {
      return new Error(this.#failure);
    }

    eventHandlers = {
      response: (head: ResponseHead) => {
        this.#head = copyIntoEngine(head);
        this.setState('received');
      },
      data: (chunk: Uint8Array) => {
        const bytes = new Uint8Array(chunk);
        if (this.#state === 'streaming') this.emit('didReceiveResponseData', bytes);
        else if (this.#state !== 'cancelled') this.#chunks.push(bytes);
      },
      end: () => {
        if (this.#state === 'streaming') this.emit('didComplete');
        this.setState('completed');
        this.emit('readyForJSFinalization');
      },
      error: (message: string) => this.fail(message),
    };
    fail(message: string) {
      if (['initialized', 'completed', 'error'].includes(this.#state)) return;
      if (this.#state === 'streaming') this.emit('didFailWithError', message);
      this.#failure = message;
      this.setState('error');
      this.emit('readyForJSFinalization');
    }

    #takeBody() {
      const body = new Uint8Array(this.#chunks.reduce((sum, { length }) => sum + length, 0));
      let at = 0;
      for (const chunk of this.#chunks) {
        body.set(chunk, at);
        at += chunk.length;
      }
      this.#chunks = [];
      this.#isUsed = true;
      return body;
    }
    startStreaming() {
      if (this.#state === 'completed') return Promise.resolve(this.#takeBody());
      if (this.#state === 'received') {
        this.setState('streaming');
        const bufferedBytes = this.#takeBody();
        if (bufferedBytes.length > 0) enqueueTask(() => this.emit('didReceiveResponseData', bufferedBytes));
      }
      return Promise.resolve(null);
    }
    cancelStreaming() {
      if (this.#state === 'streaming') this.setState('cancelled');
    }
    async #readBody() {
      if ((await this.waitForState('completed', 'error')) === 'error') throw this.failure;
      return this.#takeBody().buffer;
    }
    arrayBuffer() {
      return this.#readBody();
    }
    async text() {
      return new TextDecoder().decode(await this.#readBody());
    }
  }

  class NativeRequest extends SharedObject {
    readonly #response: NativeResponse;
    #abort?: () => void;

    constructor(response: NativeResponse) {
      super();
      this.#response = response;
    }
    async start(url: string, init: { method?: string; headers?: [string, string][] }, body: Uint8Array | null) {
      const response = this.#response;
      response.setState('started');
      this.#abort = environment.fetch(url, copyIntoEngine(init), body, (kind, value) =>
        enqueueTask(() => response.eventHandlers[kind as keyof typeof response.eventHandlers](value as never)),
      );
      if ((await response.waitForState('received', 'error')) === 'error') throw response.failure;
    }
    cancel() {
      this.#abort?.();
      this.#response.fail('Fetch request has been canceled');
    }
  }

  return { NativeRequest, NativeResponse };
}
