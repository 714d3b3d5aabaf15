import type { BackEnd } from '../world/world';

/** Takes what the app tells of its use and of its failures. GET /control/calls shows it. */
export const tracking: BackEnd = {
  path: 'tracking',
  routes: ({ app }) => {
    app.post('/', async () => ({}));
    // An app may fail before anybody has signed in.
    app.post('/crashes', { config: { withoutToken: true } }, async () => ({}));
  },
};
