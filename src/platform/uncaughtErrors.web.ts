/** Hears of each error that no code has caught. The browser's console still shows it. */
export function onUncaughtError(hear: (error: unknown) => void) {
  window.addEventListener('error', ({ error, message }) => hear(error ?? message));
  window.addEventListener('unhandledrejection', ({ reason }) => hear(reason));
}
