import { useSyncExternalStore } from 'react';
import type { Host } from './createHost';

export const useHostView = (host: Host) => useSyncExternalStore(host.subscribe, host.getView);
