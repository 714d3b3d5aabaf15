/** Hears of each error that no code has caught. What the device does about it stays as it is. */
export function onUncaughtError(hear: (error: unknown) => void) {
  const handle = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    hear(error);
    handle(error, isFatal);
  });
}
