/*
 * Generates SVG icons and small HTML information pages from the name or ID in the URL, without
 * reading stored files. Text from the URL or from an instrument goes through `escaped` before it
 * is put into markup.
 */
import { brokerOf } from '../broker/broker';
import { seedOf } from '../broker/noise';
import { type Place } from '../world';

const open = { config: { withoutToken: true } };

/**
 * A single pass replaces the characters, so the ampersands it inserts aren't escaped again.
 */
const escaped = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Icons and documents that the price list links to. Pages load them by themselves, so without a token. */
export function pictureRoutes({ app, world }: Place) {
  app.get<{ Params: { name: string } }>('/icons/:name.svg', open, async ({ params }, reply) => {
    // The label is the part before the first underscore, up to four characters: `AAPL_CFD.US`
    // gives `AAPL`, which gets the smaller font size.
    const label = params.name.split('_')[0]!.slice(0, 4);
    // The remainder keeps the sign of a negative seed, so `Math.abs` is needed to stay within 0 to
    // 359.
    const hue = Math.abs(seedOf(0, params.name)) % 360;
    return reply
      .type('image/svg+xml')
      .header('cache-control', 'max-age=86400')
      .send(
        `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><circle cx="20" cy="20" r="20" fill="hsl(${hue} 55% 34%)"/>` +
          `<text x="20" y="25" fill="#fff" font-family="sans-serif" font-weight="600" font-size="${label.length > 3 ? 11 : 13}" text-anchor="middle">${escaped(label)}</text></svg>`,
      );
  });

  app.get<{ Params: { id: string } }>('/documents/:id', open, async ({ params }, reply) => {
    const instrument = brokerOf(world).market.find(params.id);
    const text = instrument
      ? `<h1>${escaped(instrument.name)}</h1><p>${escaped(instrument.description)}.</p><p>You can lose all the money you invest.</p>`
      : '<h1>There is no such document</h1>';
    return reply
      .code(instrument ? 200 : 404)
      .type('text/html; charset=utf-8')
      .send(`<!doctype html><meta name="viewport" content="width=device-width"><title>Key information</title>${text}`);
  });
}
