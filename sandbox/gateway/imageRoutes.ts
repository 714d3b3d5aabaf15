/*
 * Generates the icons, news pictures and information pages that clients load by URL. An icon is a
 * labelled disc or a flag file, and a missing flag falls back to a disc. Colours and chart shapes
 * are derived from the name, so nothing has to be stored for an image to stay the same between
 * requests.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { getBroker } from '../broker/broker';
import { createSeed } from '../broker/priceNoise';
import { createSeededRandom } from '../world/random';
import { type RouteContext } from '../world/world';

const publicRoute = { config: { withoutToken: true } };

/**
 * A single pass, so the ampersands it adds are not escaped again: "&" becomes "&#38;".
 */
const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/** Icon names of currencies, indices and bonds start with a country code, for example "EUR", "DE40EUR" and "USB10Y". */
function getFlagCode(name: string) {
  // "USB10Y" is read as US, B, 10 and Y. A name of four letters without digits doesn't match and
  // gets a disc.
  const country = /^([A-Z]{2})([A-Z]|[A-Z]?\d+[A-Z]*)$/.exec(name)?.[1];
  // The prefixes UK and NA differ from the names of their flag files: "UK100GBP" results in "gb"
  // and "NAS100USD" in "us".
  return country && ({ UK: 'gb', NA: 'us' }[country] ?? country.toLowerCase());
}

/**
 * The code becomes part of a file path, so pass only the two letters from `getFlagCode`, never a
 * name from a request.
 */
const readFlagSvg = (country: string) =>
  readFile(join(__dirname, `../../node_modules/circle-flags/flags/${country}.svg`), 'utf8');

/** Labels and colours for round icons. Other icons show a flag or the first letters of their name. */
const discLabelsAndColors: Record<string, [label: string, color: string]> = {
  XAU: ['Au', '#b8860b'],
  XAG: ['Ag', '#7d8794'],
  XPT: ['Pt', '#5f7f8f'],
  XPD: ['Pd', '#8a7f72'],
  BTC: ['BTC', '#e8851a'],
  ETH: ['ETH', '#5f74d8'],
  LTC: ['LTC', '#41618f'],
  BCH: ['BCH', '#1c9c70'],
  SOL: ['SOL', '#7b4bd6'],
  LINK: ['LINK', '#3159c8'],
  UNI: ['UNI', '#d13a86'],
  AAVE: ['AAVE', '#8d5596'],
  UKOIL: ['OIL', '#3d4654'],
  USOIL: ['OIL', '#3d4654'],
  NATGAS: ['GAS', '#2f7fa3'],
  COPPER: ['Cu', '#b06a3b'],
};

function drawDiscIcon(name: string) {
  const hue = Math.abs(createSeed(0, name)) % 360;
  const [label, color] = discLabelsAndColors[name] ?? [name.split('_')[0]!.slice(0, 4), `hsl(${hue} 55% 34%)`];
  // Font sizes for labels of one to four characters: "Au" gets 17 and "LINK" gets 11. A longer
  // label in the table would have no size.
  const size = [20, 17, 13, 11][label.length - 1];
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><circle cx="20" cy="20" r="20" fill="${color}"/>` +
    `<text x="20" y="${20 + size! * 0.36}" fill="#fff" font-family="Roboto,Helvetica,Arial,sans-serif" font-weight="600" font-size="${size}" text-anchor="middle">${escapeHtml(label)}</text></svg>`
  );
}

/** Draws a line chart on a coloured background. The same name always results in the same image. */
function drawNewsImage(name: string) {
  // The order of the random calls determines the image, so an additional call before or between
  // them changes every picture.
  const random = createSeededRandom(0, `picture ${name}`);
  const hue = Math.floor(random() * 360);
  let height = 120;
  const points = Array.from({ length: 33 }, (_, index) => {
    // Each step lies between -20.8 and +19.2. A smaller y is higher up in SVG, so the line tends
    // to rise. The limits of 30 and 180 keep it inside the picture.
    height = Math.min(Math.max(height + (random() - 0.52) * 40, 30), 180);
    // 33 points at intervals of 12.5 reach from 0 to exactly 400, the full width.
    return `${index * 12.5},${height.toFixed(1)}`;
  }).join(' ');
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="220" viewBox="0 0 400 220"><defs><linearGradient id="sky" x2="0" y2="1">` +
    `<stop stop-color="hsl(${hue} 45% 22%)"/><stop offset="1" stop-color="hsl(${hue + 40} 50% 46%)"/></linearGradient></defs>` +
    `<rect width="400" height="220" fill="url(#sky)"/><polygon points="0,220 ${points} 400,220" fill="#fff" opacity=".16"/>` +
    `<polyline points="${points}" fill="none" stroke="#fff" stroke-width="4" stroke-linejoin="round" opacity=".85"/></svg>`
  );
}

/** Routes for images and documents linked in responses. They require no token, because browsers load them directly. */
export function registerImageRoutes({ app, world }: RouteContext) {
  app.get<{ Params: { name: string } }>('/icons/:name.svg', publicRoute, async ({ params: { name } }, reply) => {
    // The table comes first because "XAU" and "BTC" would also match the pattern for country
    // codes.
    const flag = discLabelsAndColors[name] ? undefined : getFlagCode(name);
    const svg = flag ? await readFlagSvg(flag).catch(() => drawDiscIcon(name)) : drawDiscIcon(name);
    return reply.type('image/svg+xml').header('cache-control', 'max-age=86400').send(svg);
  });

  app.get<{ Params: { name: string } }>('/news-pictures/:name.svg', publicRoute, async ({ params: { name } }, reply) =>
    reply.type('image/svg+xml').header('cache-control', 'max-age=86400').send(drawNewsImage(name)),
  );

  app.get<{ Params: { id: string } }>('/documents/:id', publicRoute, async ({ params }, reply) => {
    // This route has no account, so it searches the broker's market and not an account's books.
    const instrument = getBroker(world).market.find(params.id);
    const text = instrument
      ? `<h1>${escapeHtml(instrument.name)}</h1><p>${escapeHtml(instrument.description)}.</p><p>You can lose all the money you invest.</p>`
      : '<h1>There is no such document</h1>';
    return reply
      .code(instrument ? 200 : 404)
      .type('text/html; charset=utf-8')
      .send(`<!doctype html><meta name="viewport" content="width=device-width"><title>Key information</title>${text}`);
  });
}
