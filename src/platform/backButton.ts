/** Does nothing, because the navigation handles the back button of phones itself. */
export const handleBackButton = (_goBack: () => void) => ({
  setSteps: (_steps: number) => undefined,
  stop: () => undefined,
});

export const pressBackButton = () => undefined;
