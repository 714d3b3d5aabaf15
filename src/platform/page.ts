/** The browser page around the app. Phones have none, so nothing replaces or describes it there. */
export const page = {
  origin: (): string => '',
  replace: (_address: string): void => undefined,
  reload: (): void => undefined,
  /** What the browser says about itself. */
  describeBrowser: (): Record<string, string> => ({}),
};
