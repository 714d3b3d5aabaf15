import type { NativeSide } from '../natives';
import type { ShadowNodeFamily } from '../natives/shadowTree';

export type WebPageMessage = { type: string; payload?: unknown; [field: string]: unknown };

/** Speaks for the page in a web view, since no page runs here. */
export function createFakeWebPage(natives: NativeSide, family: ShadowNodeFamily) {
  /** The app tells its page something by a script that the page is to run. */
  const told = () =>
    natives.messages
      .filter((message) => message.family === family && message.name === 'injectJavaScript')
      .map(({ args }) => {
        let text = '{}';
        const window = { dispatchEvent: ({ data }: { data: string }) => void (text = data) };
        const MessageEvent = function (_type: string, { data }: { data: string }) {
          return { data };
        };
        // oxlint-disable-next-line typescript/no-implied-eval -- The app's own script, as its page would run it.
        new Function('window', 'MessageEvent', String(args[0]))(window, MessageEvent);
        return JSON.parse(text) as WebPageMessage;
      });
  return {
    says: (message: WebPageMessage) => natives.sendMessageFromPage(family, JSON.stringify(message)),
    /** All messages of this type that the app has sent to the page. */
    heard: (type: string) => told().filter((message) => message.type === type),
  };
}
