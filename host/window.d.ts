import type { Host } from './createHost';

declare global {
  interface Window {
    /** Simulated host, for use in the browser console and in browser tests. */
    host?: Host;
  }
}
