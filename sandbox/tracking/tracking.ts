import type { BackEnd } from '../world';

/** Takes what the app tells of its use. GET /control/calls shows it. */
export const tracking: BackEnd = {
  path: 'tracking',
  routes: ({ app }) => {
    app.post('/', async () => ({}));
  },
};
