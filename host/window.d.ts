import type { Host } from './createHost';

declare global {
  interface Window {
    /** For the browser console and for browser tests. */
    host?: Host;
  }
}
