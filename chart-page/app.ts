import {
  type ChartMessage,
  createAction,
  type MessageActionType,
} from '../src/trading/chart-news-calendar/chart/messages/ChartMessage';
import { connectToApp } from '../src/platform/appConnection';

export type App = {
  tell: (type: MessageActionType, payload?: unknown) => void;
  /** Resolves with the payload of the answer. */
  ask: <Answer>(type: MessageActionType, payload?: unknown) => Promise<Answer>;
  /** Hears a message that answers no request. */
  on: <Payload>(type: MessageActionType, hear: (payload: Payload) => void) => void;
};

/** The conversation with the app around the page. */
export function createAppMessenger(): App {
  const asked = new Map<string, (payload: never) => void>();
  const heard = new Map<MessageActionType, (payload: never) => void>();
  let lastId = 0;

  const app = connectToApp((text) => {
    const { type, payload, requestId } = JSON.parse(text) as ChartMessage<never>;
    if (requestId === undefined) return heard.get(type)?.(payload as never);
    const answer = asked.get(requestId);
    asked.delete(requestId);
    answer?.(payload as never);
  });
  const send = (...message: Parameters<typeof createAction>) => app.post(JSON.stringify(createAction(...message)));

  return {
    tell: (type, payload) => send(type, payload),
    ask: (type, payload) =>
      new Promise((resolve) => {
        lastId += 1;
        asked.set(`r${lastId}`, resolve);
        send(type, payload, `r${lastId}`);
      }),
    on: (type, hear) => void heard.set(type, hear),
  };
}
