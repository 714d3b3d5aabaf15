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
  const spare = reserveStreamOrigin();
  let useSpare = true;
  let closed = false;
  let failures = 0;
  let hangUp = () => {};
  let cancelReconnect = () => {};

  const connect = () => {
    const connection = new AbortController();
    const { signal } = connection;
    let openedAt = Infinity;
    let lastSign = getElapsedTime();
    let hasSpoken = false;
    let hasHeartbeat = false;
    // A server that counts its events says so in its comments: each repeats the number of the last event, from 0 on.
    let isCounted = false;
    let last = 0;
    let hasGap = false;
    let stopWatching = () => {};

    hangUp = () => {
      stopWatching();
      connection.abort();
    };

    const end = (retryAfter = 0) => {
      if (signal.aborted) return;
      hangUp();
      if (getElapsedTime() - openedAt > STABLE_CONNECTION_MS) failures = 0;
      cancelReconnect = runAfter(getReconnectDelay(failures, retryAfter), connect);
      failures += 1;
      onState?.('lost');
    };

    const watch = () => {
      const checkedAt = getElapsedTime();
      const lead = now() - checkedAt;
      stopWatching = runAfter(HEARTBEAT_INTERVAL_MS, () => {
        // The device has slept or its clock was set ahead, and only a new opening tells which.
        const hasLeapt = now() - getElapsedTime() - lead > HEARTBEAT_INTERVAL_MS;
        if (hasLeapt) return end();
        // Whoever was held up itself can't blame the server: what it sent meanwhile is still to be read.
        const wasHeldUp = getElapsedTime() - checkedAt > 2 * HEARTBEAT_INTERVAL_MS;
        if (wasHeldUp) lastSign = getElapsedTime();
        if (getElapsedTime() - lastSign > (hasHeartbeat ? HEARTBEAT_TIMEOUT_MS : OPEN_TIMEOUT_MS)) end();
        else watch();
      });
    };

    // A proxy's page and a mute line answer with 200 too.
    const noteSign = () => {
      if (hasSpoken || signal.aborted) return;
      hasSpoken = true;
      onState?.('open');
    };

    const parser = createParser({
      onEvent({ event: type = 'message', data, id }) {
        if (signal.aborted) return;
        // Many servers send a plain "ping", which only some of them count.
        const number = parseEventNumber(id) ?? (data ? last + 1 : last);
        const isRepeated = isCounted && number <= last;
        if (isRepeated) return;
        hasGap ||= number > last + 1;
        last = number;
        if (isCounted && hasGap) {
          end();
          return;
        }
        if (!data) {
          noteSign();
          return;
        }
        let event: StreamEvent;
        try {
          event = { type, data: JSON.parse(data) };
        } catch {
          end();
          return;
        }
        noteSign();
        if (!signal.aborted) onEvent(event);
      },
      onComment(text) {
        // A first heartbeat that comes this late may follow others that were lost, and with them the present state.
        // Only a count tells that from a slow line.
        const isLate = !hasHeartbeat && lastSign - openedAt > HEARTBEAT_TIMEOUT_MS;
        const count = parseEventNumber(text);
        isCounted ||= count !== undefined;
        hasGap ||= (count ?? 0) > last;
        if (isCounted ? hasGap : isLate) end();
        hasHeartbeat = true;
        noteSign();
      },
    });

    const listen = async () => {
      const accessToken = await getAccessToken?.();
      if (signal.aborted) return;
      stopWatching = runAfter(OPEN_TIMEOUT_MS, () => end());
      const reply = await fetch(useSpare ? spare.applyTo(address) : address, {
        headers: { Accept: 'text/event-stream', ...(accessToken ? { Authorization: `Bearer ${accessToken}` } : {}) },
        cache: 'no-store',
        signal,
      }).catch((error: unknown) => {
        useSpare = !useSpare; // it may be gone or out of reach
        throw error;
      });
      if (signal.aborted) return;
      if (!reply.ok || !reply.body) {
        end(getRetryAfterMs(reply.headers));
        return;
      }
      stopWatching();
      recordServerTime(reply.headers);
      openedAt = lastSign = getElapsedTime();
      watch();

      const reader = reply.body.getReader();
      const decoder = new TextDecoder();
      while (!signal.aborted) {
        const { done, value } = await reader.read();
        if (done) break;
        lastSign = getElapsedTime();
        const text = decoder.decode(value, { stream: true });
        parser.feed(text);
        // Of a "ping" without any data the parser says nothing.
        if (!hasSpoken && /^event:/m.test(text)) noteSign();
      }
      end();
    };

    listen().catch(() => end());
  };

  connect();
  return () => {
    if (closed) return;
    closed = true;
    cancelReconnect();
    hangUp();
    spare.free();
  };
}

const parseEventNumber = (text: string | undefined) => (text && /^\d+$/.test(text) ? Number(text) : undefined);
