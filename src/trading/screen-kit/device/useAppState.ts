import { useIsAppInForeground } from '~/platform/appState';

/** Whether the app is in the foreground. */
export const useAppState = () => ({ isActive: useIsAppInForeground() });
