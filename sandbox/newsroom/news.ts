import { type World } from '../world/world';
import { newsDisclaimer, newsHeadlines, newsParagraphs } from './newsContent';
import { defineEditableRecords, type NewsroomRecord } from './records';

const FIVE_DAYS_MS = 5 * 86_400_000;

type NewsArticle = NewsroomRecord & { timestamp: number; image?: string };

/** Every third article is plain text, every fourth has no image and every tenth is long. */
function createArticles(world: World): NewsArticle[] {
  const random = world.random('news');
  const step = FIVE_DAYS_MS / newsHeadlines.length;
  return newsHeadlines.map(([tag, title], index) => {
    const count = index % 10 === 1 ? 24 : 3 + (index % 3);
    const body = Array.from(
      { length: count },
      (_, paragraph) => newsParagraphs[(index + paragraph) % newsParagraphs.length]!,
    );
    const isPlain = index % 3 === 2;
    return {
      id: 1000 + newsHeadlines.length - index,
      title,
      summary: body[0],
      content: isPlain ? [...body, newsDisclaimer].join('\n\n') : renderArticleHtml(body),
      contentType: isPlain ? 'text' : 'html',
      timestamp: Math.floor(world.scene.at - (index + 0.2 + 0.6 * random()) * step),
      /** Name from which the sandbox generates an image. */
      ...(index % 4 !== 3 && { image: `${index}` }),
      tags: [tag],
    };
  });
}

const renderArticleHtml = ([first, ...others]: string[]) =>
  [
    `<p><strong>${first}</strong></p>`,
    ...others.map((text, index) =>
      index === 1 ? `<h2>What to watch</h2><ul><li>${text}</li></ul>` : `<p>${text}</p>`,
    ),
    '<p>More about markets on <a href="https://www.torvek.example/markets">our web site</a>.</p>',
    `<p><em>${newsDisclaimer}</em></p>`,
  ].join('\n');

/** Fictitious news from the five days before the scene, newest first. */
export const getNews = defineEditableRecords((world) => {
  const articles = createArticles(world);
  return () => articles;
});
