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
    // These fields are private, because the app's script copies all enumerable fields of a response.
    #state: ResponseState = 'initialized';
    #head = emptyResponseHead;
    #failure = '';
    #chunks: Uint8Array[] = [];
    #waiting: { states: ResponseState[]; go: (state: ResponseState) => void }[] = [];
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

    turnTo(state: ResponseState) {
      this.#state = state;
      const reached = this.#waiting.filter(({ states }) => states.includes(state));
      this.#waiting = this.#waiting.filter((one) => !reached.includes(one));
      for (const { go } of reached) go(state);
    }
    until(...states: ResponseState[]) {
      return new Promise<ResponseState>((go) => {
        if (states.includes(this.#state)) go(this.#state);
        else this.#waiting.push({ states, go });
      });
    }
    get failure() {
      return new Error(this.#failure);
    }

    hear = {
      response: (head: ResponseHead) => {
        this.#head = copyIntoEngine(head);
        this.turnTo('received');
      },
      data: (chunk: Uint8Array) => {
        const bytes = new Uint8Array(chunk);
        if (this.#state === 'streaming') this.emit('didReceiveResponseData', bytes);
        else if (this.#state !== 'cancelled') this.#chunks.push(bytes);
      },
      end: () => {
        if (this.#state === 'streaming') this.emit('didComplete');
        this.turnTo('completed');
        this.emit('readyForJSFinalization');
      },
      error: (message: string) => this.fail(message),
    };
    fail(message: string) {
      if (['initialized', 'completed', 'error'].includes(this.#state)) return;
      if (this.#state === 'streaming') this.emit('didFailWithError', message);
      this.#failure = message;
      this.turnTo('error');
      this.emit('readyForJSFinalization');
    }

    #take() {
      const all = new Uint8Array(this.#chunks.reduce((sum, { length }) => sum + length, 0));
      let at = 0;
      for (const chunk of this.#chunks) {
        all.set(chunk, at);
        at += chunk.length;
      }
      this.#chunks = [];
      this.#isUsed = true;
      return all;
    }
    startStreaming() {
      if (this.#state === 'completed') return Promise.resolve(this.#take());
      if (this.#state === 'received') {
        this.turnTo('streaming');
        const kept = this.#take();
        if (kept.length > 0) enqueueTask(() => this.emit('didReceiveResponseData', kept));
      }
      return Promise.resolve(null);
    }
    cancelStreaming() {
      if (this.#state === 'streaming') this.turnTo('cancelled');
    }
    async #whole() {
      if ((await this.until('completed', 'error')) === 'error') throw this.failure;
      return this.#take().buffer;
    }
    arrayBuffer() {
      return this.#whole();
    }
    async text() {
      return new TextDecoder().decode(await this.#whole());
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
      response.turnTo('started');
      this.#abort = environment.fetch(url, copyIntoEngine(init), body, (kind, value) =>
        enqueueTask(() => response.hear[kind as keyof typeof response.hear](value as never)),
      );
      if ((await response.until('received', 'error')) === 'error') throw response.failure;
    }
    cancel() {
      this.#abort?.();
      this.#response.fail('Fetch request has been canceled');
    }
  }

  return { NativeRequest, NativeResponse };
}
