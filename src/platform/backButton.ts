/** No-op, because the navigation handles the phone's back button itself. */
export const registerBackHandler = (_goBack: () => void) => ({
  setSteps: (_steps: number) => undefined,
  stop: () => undefined,
});

export const pressBackButton = () => undefined;
