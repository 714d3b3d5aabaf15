/*
 * Serves the marketing messages of the scene as JSON and as web pages. Every route goes through
 * `getInbox(world)`, so marking or deleting a message changes what later calls see. Listing,
 * marking and deleting need a token, while pages and pictures don't, as a browser that opens a
 * link or loads an image sends no bearer token.
 */
import * as v from 'valibot';
import { validateInput } from '../world/validateInput';
import { renderMessagePage, sendPage } from '../world/htmlPages';
import { createSeededRandom } from '../world/random';
import type { BackEnd } from '../world/world';
import { getInbox, type InboxMessage } from './messages';

const ids = v.array(v.union([v.string(), v.number()]));
/**
 * Strict objects reject extra keys, so a body names either IDs or `all: true`, never both.
 */
const markAsReadSchema = v.union([v.strictObject({ ids }), v.strictObject({ all: v.literal(true) })]);
const deleteSchema = v.strictObject({ ids });

const publicRoute = { config: { withoutToken: true } };
const toStringOrEmpty = (value: unknown) => (typeof value === 'string' ? value : '');

/** Simulated inbox for marketing messages, with their pages and images. */
export const marketingInbox: BackEnd = {
  path: 'inbox',
  tokenScope: 'inbox',
  routes: ({ app, world }) => {
    app.get('/messages', async (request) => {
      // The trailing slash matters: `pages/m6` resolves to `/api/inbox/pages/m6`, but without it
      // `inbox` would be replaced. Values that aren't valid URLs pass through unchanged.
      const base = `${request.protocol}://${request.host}/api/inbox/`;
      const toAbsoluteUrl = (address: unknown) =>
        typeof address === 'string' && URL.canParse(address, base) ? new URL(address, base).href : address;
      // Copies keep the stored URLs relative, and the `in` checks keep a missing field missing
      // instead of adding it as undefined.
      const data = getInbox(world)
        .list()
        .map((message): InboxMessage => ({
          ...message,
          ...('url' in message && { url: toAbsoluteUrl(message.url) }),
          ...('imageUrl' in message && { imageUrl: toAbsoluteUrl(message.imageUrl) }),
        }));
      return { data };
    });
    app.post('/messages/read', async ({ body }) => {
      const selection = validateInput(markAsReadSchema, body);
      getInbox(world).markAsRead('all' in selection ? 'all' : selection.ids);
      return {};
    });
    app.post('/messages/delete', async ({ body }) => {
      getInbox(world).remove(validateInput(deleteSchema, body).ids);
      return {};
    });
    app.get<{ Params: { id: string } }>('/pages/:id', publicRoute, async ({ params }, reply) => {
      const message = getInbox(world).find(params.id);
      if (!message)
        return sendPage(reply.code(404), renderMessagePage('Nothing here', 'This message has been deleted.'));
      const [title, text] = [toStringOrEmpty(message.title), toStringOrEmpty(message.subtitle)];
      const note = 'This page simulates the marketing service.';
      // Without a title, the subtitle becomes the heading and isn't repeated in the text.
      return sendPage(reply, renderMessagePage(title || text || 'A message', title ? `${text} ${note}` : note));
    });
    app.get<{ Params: { name: string } }>('/pictures/:name.svg', publicRoute, async ({ params: { name } }, reply) => {
      // A picture exists only as long as a message refers to it. Comparing the end of the URL
      // works for relative and absolute ones.
      const isKnown = getInbox(world)
        .list()
        .some(({ imageUrl }) => toStringOrEmpty(imageUrl).endsWith(`pictures/${name}.svg`));
      if (!isKnown) return reply.code(404).send({ message: 'There is no such image' });
      return reply.type('image/svg+xml').send(drawMessageImage(name));
    });
  },
};

/** Draws rings around a circle. The name determines the background colour. */
function drawMessageImage(name: string) {
  // With the seed fixed at 0, the colour depends on the name alone and is the same in every scene.
  const hue = Math.floor(createSeededRandom(0, `inbox ${name}`)() * 360);
  const rings = [70, 52, 34].map((radius) => `<circle cx="84" cy="84" r="${radius}" fill="#fff" opacity=".2"/>`);
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 168 168"><rect width="168" height="168" fill="hsl(${hue} 55% 42%)"/>` +
    `${rings.join('')}</svg>`
  );
}
