import { messagePage } from '../messagePage';
import type { BackEnd } from '../world';

/** Web sites that the app leads to: help, the portal, account opening. A note stands in place of each page. */
export const pages: BackEnd = {
  path: 'pages',
  withoutToken: true,
  routes: ({ app }) => {
    app.get('/*', async (request, reply) => {
      const path = (request.params as { '*': string })['*'];
      const message = `The app leads to "${path}" here. That site isn't part of the sandbox; you can close this page.`;
      return reply
        .header('content-security-policy', "default-src 'none'; style-src 'unsafe-inline'")
        .type('text/html; charset=utf-8')
        .send(messagePage('A page outside the app', message));
    });
  },
};
