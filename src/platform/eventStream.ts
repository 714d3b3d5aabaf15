import { createParser } from 'eventsource-parser';
import { getElapsedTime, now, recordServerTime, runAfter } from './clock';
import { type AccessTokenGetter, getRetryAfterMs } from './http';
import { getReconnectDelay } from './retries';
import { reserveStreamOrigin } from './streamOrigin';

export type StreamEvent = { type: string; data: unknown };

/**
 * A `lost` stream is `open` again after the first event or heartbeat of a new connection. Subscribers then have to
 * reload any state that the server doesn't send again.
 */
export type StreamState = 'open' | 'lost';

type StreamOptions = {
  getAccessToken?: AccessTokenGetter;
  onEvent: (event: StreamEvent) => void;
  onState?: (state: StreamState) => void;
};

/** Minimum duration of a connection that resets the reconnect delay, in milliseconds. */
const STABLE_CONNECTION_MS = 5000;
/** Timeout for opening a connection, and then for its first heartbeat, in milliseconds. */
const OPEN_TIMEOUT_MS = 5000;
const HEARTBEAT_INTERVAL_MS = 1000;
/** Two missed heartbeats, with a margin for slow connections. */
const HEARTBEAT_TIMEOUT_MS = 2 * HEARTBEAT_INTERVAL_MS + 500;

/**
 * Subscribes to server-sent events and reconnects with a new token when the connection is lost. Returns a function that
 * closes the stream. Also reconnects if an event is missing or unreadable, so that subscribers get the current state
 * again.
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
    // Some servers number their events. Their heartbeats contain the number of the last event, or 0 before the first
    // one.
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
        // Either the device has slept or its clock was set ahead. Only a new connection can tell which, because it
        // returns the server's time.
        const hasClockJumped = now() - getElapsedTime() - clockDifference > HEARTBEAT_INTERVAL_MS;
        if (hasClockJumped) return reconnect();
        // The app itself was blocked, so there may be unread data from the server.
        const wasBlocked = getElapsedTime() - checkedAt > 2 * HEARTBEAT_INTERVAL_MS;
        if (wasBlocked) lastActivityAt = getElapsedTime();
        if (getElapsedTime() - lastActivityAt > (hasHeartbeat ? HEARTBEAT_TIMEOUT_MS : OPEN_TIMEOUT_MS)) reconnect();
        else watchForHeartbeats();
      });
    };

    // A proxy's page or a dead connection can also start with status 200, so the stream only counts as open after its
    // first event or heartbeat.
    const reportOpen = () => {
      if (isOpen || signal.aborted) return;
      isOpen = true;
      onState?.('open');
    };

    const parser = createParser({
      onEvent({ event: type = 'message', data, id }) {
        if (signal.aborted) return;
        // Many servers send "ping" events without data, and only some servers number them. A "ping" event without a
        // number doesn't count as the next event.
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
        // If the first heartbeat arrives this late, earlier heartbeats and the current state may have been lost.
        // Without event numbers, this looks the same as a slow connection, so the stream has to reconnect.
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
        isSpareOriginUsed = !isSpareOriginUsed; // the spare origin may be unavailable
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
        // The parser doesn't report events without a data field, such as some "ping" events.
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
