import { useEffect, useEffectEvent } from 'react';
import { useInFront } from '~/platform/appState';
import { every } from '~/platform/clock';

const LOOK_AGAIN_MS = 5000;

/** The gateway tells nobody of a level that was moved elsewhere, so whoever changes one looks again and again. */
export function useKeepFresh(refetch: (options: { cancelRefetch: boolean }) => unknown, isThere: boolean) {
  const isInFront = useInFront();
  const look = useEffectEvent(() => void refetch({ cancelRefetch: false }));
  useEffect(() => (isInFront && isThere ? every(LOOK_AGAIN_MS, () => look()) : undefined), [isInFront, isThere]);
}
