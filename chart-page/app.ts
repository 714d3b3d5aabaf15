import {
  type ChartMessage,
  createAction,
  type MessageActionType,
} from '../src/trading/chart-news-calendar/chart/messages/ChartMessage';
import { connectToApp } from '../src/platform/appConnection';

export type App = {
  send: (type: MessageActionType, payload?: unknown) => void;
  /** Sends a request and resolves with the payload of its response. */
  request: <Answer>(type: MessageActionType, payload?: unknown) => Promise<Answer>;
  /** Registers the handler for messages that aren't responses to a request. */
  on: <Payload>(type: MessageActionType, handler: (payload: Payload) => void) => void;
};

/** Connects this page to the app that embeds it. */
export function createAppMessenger(): App {
  const pendingRequests = new Map<string, (payload: never) => void>();
  const handlers = new Map<MessageActionType, (payload: never) => void>();
  let lastId = 0;

  const app = connectToApp((text) => {
    const { type, payload, requestId } = JSON.parse(text) as ChartMessage<never>;
    if (requestId === undefined) return handlers.get(type)?.(payload as never);
    const resolveRequest = pendingRequests.get(requestId);
    pendingRequests.delete(requestId);
    resolveRequest?.(payload as never);
  });
  const send = (...message: Parameters<typeof createAction>) => app.post(JSON.stringify(createAction(...message)));

  return {
    send: (type, payload) => send(type, payload),
    request: (type, payload) =>
      new Promise((resolve) => {
        lastId += 1;
        pendingRequests.set(`r${lastId}`, resolve);
        send(type, payload, `r${lastId}`);
      }),
    on: (type, handler) => void handlers.set(type, handler),
  };
}
