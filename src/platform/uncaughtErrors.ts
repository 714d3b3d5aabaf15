/** Hears of each error that no code has caught. What the device does about it stays as it is. */
export function onUncaughtError(handler: (error: unknown) => void) {
  const previousHandler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    handler(error);
    previousHandler(error, isFatal);
  });
}
