/** No-op, because phones report their back button through React Native's `BackHandler`. */
export const registerBackHandler = (_goBack: () => void) => ({
  setSteps: (_steps: number) => undefined,
  stop: () => undefined,
});

export const pressBackButton = () => undefined;
