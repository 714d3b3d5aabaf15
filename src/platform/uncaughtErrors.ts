/** Calls the handler for every uncaught error. The device's own error handling stays the same. */
export function onUncaughtError(handler: (error: unknown) => void) {
  const previousHandler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    handler(error);
    previousHandler(error, isFatal);
  });
}
