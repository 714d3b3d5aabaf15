import { isSafeAddress } from './address';

/** The browser page around the app. */
export const page = {
  origin: () => window.location.origin,
  /** Shows another page in its place, without a way back. */
  replace(address: string) {
    if (isSafeAddress(address)) window.location.replace(address);
  },
  reload: () => window.location.reload(),
  /** What the browser says about itself. */
  describeBrowser: (): Record<string, string> => ({
    userAgent: navigator.userAgent,
    browserLanguage: navigator.language,
    browserWindow: `${window.innerWidth} x ${window.innerHeight}`,
  }),
};
