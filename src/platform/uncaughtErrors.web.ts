/** Calls the handler for every uncaught error and promise rejection. The browser still logs them to its console. */
export function onUncaughtError(handler: (error: unknown) => void) {
  window.addEventListener('error', ({ error, message }) => handler(error ?? message));
  window.addEventListener('unhandledrejection', ({ reason }) => handler(reason));
}
