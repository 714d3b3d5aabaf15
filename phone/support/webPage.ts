import type { Natives } from '../natives';
import type { Family } from '../natives/shadowTree';

export type Message = { type: string; payload?: unknown; [field: string]: unknown };

/** Speaks for the page in a web view, since no page runs here. */
export function webPage(natives: Natives, family: Family) {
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
        return JSON.parse(text) as Message;
      });
  return {
    says: (message: Message) => natives.sayFromPage(family, JSON.stringify(message)),
    /** All messages of this type that the app has sent to the page. */
    heard: (type: string) => told().filter((message) => message.type === type),
  };
}
