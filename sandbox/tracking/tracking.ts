import type { BackEnd } from '../world/world';

/** Accepts analytics events and crash reports. GET /control/calls returns them. */
export const tracking: BackEnd = {
  path: 'tracking',
  routes: ({ app }) => {
    app.post('/', async () => ({}));
    // The app may crash before the user has signed in.
    app.post('/crashes', { config: { withoutToken: true } }, async () => ({}));
  },
};
