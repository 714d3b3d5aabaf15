/** Phones have a back button of their own, which the navigation hears by itself. */
export const followBackButton = (_goBack: () => void) => ({
  setSteps: (_steps: number) => undefined,
  stop: () => undefined,
});

export const pressBack = () => undefined;
