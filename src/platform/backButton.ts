/** Phones have a back button of their own, which the navigation hears by itself. */
export const handleBackButton = (_goBack: () => void) => ({
  setSteps: (_steps: number) => undefined,
  stop: () => undefined,
});

export const pressBackButton = () => undefined;
