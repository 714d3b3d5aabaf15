/** Hears of each error that no code has caught. The browser's console still shows it. */
export function onUncaughtError(handler: (error: unknown) => void) {
  window.addEventListener('error', ({ error, message }) => handler(error ?? message));
  window.addEventListener('unhandledrejection', ({ reason }) => handler(reason));
}
