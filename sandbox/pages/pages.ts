/*
 * Answers in place of websites outside the sandbox: a drawn icon for a known news category, and
 * for other GET requests a page that names the path the app opened. Neither needs a token or keeps
 * any state.
 */
import { renderMessagePage } from '../world/htmlPages';
import type { BackEnd } from '../world/world';

/** Icon colours and SVG paths by news category, as on the company's website. */
const newsCategoryIcons: Record<string, [color: string, path: string]> = {
  CRYPTO: ['#e8851a', 'M9 6v12M9 7h4a2.4 2.4 0 010 5H9h5a2.6 2.6 0 010 5H9'],
  STOCKS: ['#3159c8', 'M7 17v-4M12 17V7M17 17v-7'],
  COMMODITIES: ['#8a6a1c', 'M12 6c3 4 4 5.6 4 7.5a4 4 0 01-8 0C8 11.6 9 10 12 6z'],
  INDICES: ['#7b4bd6', 'M6 15l4-4 3 3 5-6'],
  FOREX: ['#1c8c62', 'M7 9h10l-3-3M17 15H7l3 3'],
};

/** Placeholder pages for external websites that the app links to, such as help and account opening. */
export const pages: BackEnd = {
  path: 'pages',
  withoutToken: true,
  routes: ({ app }) => {
    app.get<{ Params: { name: string } }>('/public/assets/icons/NEWS_CATEGORY/:name.svg', async (request, reply) => {
      const icon = newsCategoryIcons[request.params.name];
      // Falls through to the server's own 404 answer instead of the placeholder page below.
      if (!icon) return reply.callNotFound();
      const [color, path] = icon;
      return reply
        .type('image/svg+xml')
        .header('cache-control', 'max-age=86400')
        .send(
          `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><circle cx="12" cy="12" r="12" fill="${color}"/>` +
            `<path d="${path}" fill="none" stroke="#fff" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round"/></svg>`,
        );
    });
    app.get('/*', async (request, reply) => {
      // The wildcard holds the path after the prefix, so `pages/help/fees` shows as `help/fees`.
      const path = (request.params as { '*': string })['*'];
      const message = `The app opened "${path}". This website isn't part of the sandbox. You can close this page.`;
      // The policy blocks scripts, images and other loads, and leaves only inline styles working.
      return reply
        .header('content-security-policy', "default-src 'none'; style-src 'unsafe-inline'")
        .type('text/html; charset=utf-8')
        .send(renderMessagePage('A page outside the app', message));
    });
  },
};
