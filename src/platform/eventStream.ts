import { createParser } from 'eventsource-parser';
import { getElapsedTime, now, recordServerTime, runAfter } from './clock';
import { type AccessTokenGetter, getRetryAfterMs } from './http';
import { getReconnectDelay } from './retries';
import { reserveStreamOrigin } from './streamOrigin';

export type StreamEvent = { type: string; data: unknown };

/** `lost` until the next connection gives a sign of life; whoever reads from it then loads a fresh state. */
export type StreamState = 'open' | 'lost';

type StreamOptions = {
  getAccessToken?: AccessTokenGetter;
  onEvent: (event: StreamEvent) => void;
  onState?: (state: StreamState) => void;
};

/** A connection that lived longer than this was a good one: its end starts the waits anew. */
const STABLE_CONNECTION_MS = 5000;
/** How long a connection may take to stand, and then to give a first sign. */
const OPEN_TIMEOUT_MS = 5000;
const HEARTBEAT_INTERVAL_MS = 1000;
/** Two missed heartbeats, with room for a slow line. */
const HEARTBEAT_TIMEOUT_MS = 2 * HEARTBEAT_INTERVAL_MS + 500;

/**
 * Listens to a server's events until the returned function is called, over as many connections as it takes.
 * Each connection gets a fresh token. An event that can't be read or is missing in the server's count is a gap like any
 * other: the stream is opened anew, so that the server tells the present state again.
 */
export function openEventStream(address: string, { getAccessToken, onEvent, onState }: StreamOptions): () => void {
  const spareOrigin = reserveStreamOrigin();
  let isSpareOriginUsed = true;
  let closed = false;
  let failures = 0;
  let disconnect = () => {};
  let cancelReconnect = () => {};

  const connect = () => {
    const connection = new AbortController();
    const { signal } = connection;
    let openedAt = Infinity;
    let lastActivityAt = getElapsedTime();
    let isOpen = false;
    let hasHeartbeat = false;
    // A server that counts its events says so in its comments: each repeats the number of the last event, from 0 on.
    let hasEventCount = false;
    let lastEventNumber = 0;
    let hasGap = false;
    let cancelTimeout = () => {};

    disconnect = () => {
      cancelTimeout();
      connection.abort();
    };

    const reconnect = (retryAfter = 0) => {
      if (signal.aborted) return;
      disconnect();
      if (getElapsedTime() - openedAt > STABLE_CONNECTION_MS) failures = 0;
      cancelReconnect = runAfter(getReconnectDelay(failures, retryAfter), connect);
      failures += 1;
      onState?.('lost');
    };

    const watchForHeartbeats = () => {
      const checkedAt = getElapsedTime();
      const clockDifference = now() - checkedAt;
      cancelTimeout = runAfter(HEARTBEAT_INTERVAL_MS, () => {
        // The device has slept or its clock was set ahead, and only a new opening tells which.
        const hasClockJumped = now() - getElapsedTime() - clockDifference > HEARTBEAT_INTERVAL_MS;
        if (hasClockJumped) return reconnect();
        // Whoever was held up itself can't blame the server: what it sent meanwhile is still to be read.
        const wasBlocked = getElapsedTime() - checkedAt > 2 * HEARTBEAT_INTERVAL_MS;
        if (wasBlocked) lastActivityAt = getElapsedTime();
        if (getElapsedTime() - lastActivityAt > (hasHeartbeat ? HEARTBEAT_TIMEOUT_MS : OPEN_TIMEOUT_MS)) reconnect();
        else watchForHeartbeats();
      });
    };

    // A proxy's page and a mute line answer with 200 too.
    const reportOpen = () => {
      if (isOpen || signal.aborted) return;
      isOpen = true;
      onState?.('open');
    };

    const parser = createParser({
      onEvent({ event: type = 'message', data, id }) {
        if (signal.aborted) return;
        // Many servers send a plain "ping", which only some of them count.
        const eventNumber = parseEventNumber(id) ?? (data ? lastEventNumber + 1 : lastEventNumber);
        const isDuplicate = hasEventCount && eventNumber <= lastEventNumber;
        if (isDuplicate) return;
        hasGap ||= eventNumber > lastEventNumber + 1;
        lastEventNumber = eventNumber;
        if (hasEventCount && hasGap) {
          reconnect();
          return;
        }
        if (!data) {
          reportOpen();
          return;
        }
        let event: StreamEvent;
        try {
          event = { type, data: JSON.parse(data) };
        } catch {
          reconnect();
          return;
        }
        reportOpen();
        if (!signal.aborted) onEvent(event);
      },
      onComment(text) {
        // A first heartbeat that comes this late may follow others that were lost, and with them the present state.
        // Only a count tells that from a slow line.
        const isLate = !hasHeartbeat && lastActivityAt - openedAt > HEARTBEAT_TIMEOUT_MS;
        const count = parseEventNumber(text);
        hasEventCount ||= count !== undefined;
        hasGap ||= (count ?? 0) > lastEventNumber;
        if (hasEventCount ? hasGap : isLate) reconnect();
        hasHeartbeat = true;
        reportOpen();
      },
    });

    const listen = async () => {
      const accessToken = await getAccessToken?.();
      if (signal.aborted) return;
      cancelTimeout = runAfter(OPEN_TIMEOUT_MS, () => reconnect());
      const response = await fetch(isSpareOriginUsed ? spareOrigin.applyTo(address) : address, {
        headers: { Accept: 'text/event-stream', ...(accessToken ? { Authorization: `Bearer ${accessToken}` } : {}) },
        cache: 'no-store',
        signal,
      }).catch((error: unknown) => {
        isSpareOriginUsed = !isSpareOriginUsed; // it may be gone or out of reach
        throw error;
      });
      if (signal.aborted) return;
      if (!response.ok || !response.body) {
        reconnect(getRetryAfterMs(response.headers));
        return;
      }
      cancelTimeout();
      recordServerTime(response.headers);
      openedAt = lastActivityAt = getElapsedTime();
      watchForHeartbeats();

      const reader = response.body.getReader();
      const decoder = new TextDecoder();
      while (!signal.aborted) {
        const { done, value } = await reader.read();
        if (done) break;
        lastActivityAt = getElapsedTime();
        const text = decoder.decode(value, { stream: true });
        parser.feed(text);
        // Of a "ping" without any data the parser says nothing.
        if (!isOpen && /^event:/m.test(text)) reportOpen();
      }
      reconnect();
    };

    listen().catch(() => reconnect());
  };

  connect();
  return () => {
    if (closed) return;
    closed = true;
    cancelReconnect();
    disconnect();
    spareOrigin.free();
  };
}

const parseEventNumber = (text: string | undefined) => (text && /^\d+$/.test(text) ? Number(text) : undefined);
