import type { BackEnd } from '../world/world';

/** Accepts analytics events and crash reports. Read them with GET /control/calls. */
export const tracking: BackEnd = {
  path: 'tracking',
  routes: ({ app }) => {
    app.post('/', async () => ({}));
    // No token is required, because the app may crash before the user signs in.
    app.post('/crashes', { config: { withoutToken: true } }, async () => ({}));
  },
};
