import { type World } from '../world/world';
import { closing, headlines, paragraphs } from './headlines';
import { changeableList, type Listed } from './records';

const FIVE_DAYS = 5 * 86_400_000;

type Article = Listed & { timestamp: number; image?: string };

/** Every third article is plain text, every fourth has no picture, every tenth is long. */
function write(world: World): Article[] {
  const random = world.random('news');
  const step = FIVE_DAYS / headlines.length;
  return headlines.map(([tag, title], index) => {
    const count = index % 10 === 1 ? 24 : 3 + (index % 3);
    const body = Array.from({ length: count }, (_, place) => paragraphs[(index + place) % paragraphs.length]!);
    const isPlain = index % 3 === 2;
    return {
      id: 1000 + headlines.length - index,
      title,
      summary: body[0],
      content: isPlain ? [...body, closing].join('\n\n') : asHtml(body),
      contentType: isPlain ? 'text' : 'html',
      timestamp: Math.floor(world.scene.at - (index + 0.2 + 0.6 * random()) * step),
      /** The name of a picture that the sandbox draws. */
      ...(index % 4 !== 3 && { image: `${index}` }),
      tags: [tag],
    };
  });
}

const asHtml = ([first, ...others]: string[]) =>
  [
    `<p><strong>${first}</strong></p>`,
    ...others.map((text, index) =>
      index === 1 ? `<h2>What to watch</h2><ul><li>${text}</li></ul>` : `<p>${text}</p>`,
    ),
    '<p>More about markets on <a href="https://www.torvek.example/markets">our web site</a>.</p>',
    `<p><em>${closing}</em></p>`,
  ].join('\n');

/** The news of the five days before the scene began, the newest first. */
export const newsOf = changeableList((world) => {
  const articles = write(world);
  return () => articles;
});
