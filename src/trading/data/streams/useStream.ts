import { useEffect, useEffectEvent, useState } from 'react';
import { useAuth } from '~/app-shell/auth';
import { openEventStream, type StreamState } from '~/platform/eventStream';
import { type StreamEvents, type StreamMessage } from './StreamEvents';

/**
 * Subscribes to a stream while it is enabled and has a URL. The callbacks don't have to be memoised. `onState` is
 * called whenever the connection is opened or lost.
 */
export function useStreamV2<Data>(
  eventTypes: readonly StreamEvents[],
  address: string | undefined,
  enabled: boolean,
  onMessage: (message: StreamMessage<Data>) => void,
  onState?: (state: StreamState) => void,
) {
  const { getAccessToken } = useAuth();
  // The previous account's stream stays open briefly after the user switches accounts, so ignore its messages.
  const handleMessage = useEffectEvent((source: string, message: StreamMessage<Data>) => {
    if (source === address) onMessage(message);
  });
  const handleState = useEffectEvent((source: string, state: StreamState) => {
    if (source === address) onState?.(state);
  });
  const joinedTypes = eventTypes.join();

  useEffect(() => {
    if (!address || !enabled) return undefined;
    const wantedTypes = new Set(joinedTypes.split(','));
    return openEventStream(address, {
      getAccessToken,
      onEvent: ({ type, data }) => {
        if (wantedTypes.has(type) && data != null)
          handleMessage(address, { type: type as StreamEvents, data: data as Data });
      },
      onState: (state) => handleState(address, state),
    });
  }, [address, enabled, joinedTypes, getAccessToken]);
}

/** Returns a stream's latest message, or undefined before the first one. */
export function useStream<Data>(
  eventTypes: readonly StreamEvents[],
  address: string | undefined,
  enabled: boolean,
  onMessage?: (message: StreamMessage<Data>) => void,
): StreamMessage<Data> | undefined {
  const [latest, setLatest] = useState<{ address?: string; message: StreamMessage<Data> }>();
  useStreamV2<Data>(eventTypes, address, enabled, (message) => {
    setLatest({ address, message });
    onMessage?.(message);
  });
  return latest?.address === address ? latest?.message : undefined;
}
