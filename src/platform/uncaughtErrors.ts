/** Calls the handler for every uncaught error. The default error handling still runs. */
export function onUncaughtError(handler: (error: unknown) => void) {
  const previousHandler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    handler(error);
    previousHandler(error, isFatal);
  });
}
