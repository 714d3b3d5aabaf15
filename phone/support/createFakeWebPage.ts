import type { NativeSide } from '../natives';
import type { ShadowNodeFamily } from '../natives/shadowTree';

export type WebPageMessage = { type: string; payload?: unknown; [field: string]: unknown };

/** Simulates the page in a web view, because the simulated phone doesn't load any pages. */
export function createFakeWebPage(natives: NativeSide, family: ShadowNodeFamily) {
  /**
   * Returns the messages that the app has sent to the page. The app injects each one as a script, which is run here
   * with a fake `window`.
   */
  const getSentMessages = () =>
    natives.recordedCommands
      .filter((command) => command.family === family && command.name === 'injectJavaScript')
      .map(({ args }) => {
        let text = '{}';
        const window = { dispatchEvent: ({ data }: { data: string }) => void (text = data) };
        const MessageEvent = function (_type: string, { data }: { data: string }) {
          return { data };
        };
        // oxlint-disable-next-line typescript/no-implied-eval -- Runs the app's own script, as the page would.
        new Function('window', 'MessageEvent', String(args[0]))(window, MessageEvent);
        return JSON.parse(text) as WebPageMessage;
      });
  return {
    sendMessage: (message: WebPageMessage) => natives.sendMessageFromPage(family, JSON.stringify(message)),
    /** Returns the messages of this type that the app has sent to the page. */
    getReceivedMessages: (type: string) => getSentMessages().filter((message) => message.type === type),
  };
}
