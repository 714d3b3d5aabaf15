/*
 * Answers requests for calendar events in a time span and for news articles page by page. Both
 * handlers check the query before they read records, and a failed check throws a `Refusal`. The
 * records arrive in two groups: `invented` ones get full picture URLs, while `placed` ones are
 * passed on unchanged, so even malformed records reach the client as they are.
 */
import { calendarOf } from '../newsroom/calendar';
import { newsOf } from '../newsroom/news';
import { type Listed } from '../newsroom/records';
import { Refusal } from '../world/refusal';
import { divisions } from '../world/user';
import { type Place } from '../world/world';
import { cut, numberIn, originOf, type Query } from './request';

const MOST_DAYS = 31 * 86_400_000;
const newsLanguages = new Set('ar de el en es fa fr it ja ko nl pl pt ru tr zh'.split(' '));

/** The economic calendar and the news. They are in English, whatever language is asked for. */
export function newsroomRoutes({ app, world }: Place) {
  app.get('/v4/calendar', async (request) => {
    const query = request.query as Query;
    checkDivision(query);
    if (!query.language) throw new Refusal('"language" is missing');
    const from = numberIn(query, 'from');
    const to = numberIn(query, 'to');
    // Both limits are inclusive: a span of exactly 31 days is accepted, and so is one where `from`
    // equals `to`.
    if (from > to || to - from > MOST_DAYS) throw new Refusal('Ask for a span of up to 31 days');
    const { invented, placed } = calendarOf(world).between(from, to);
    // A time that makes no sense lies in every span, so that it can be seen what becomes of it.
    const isWithin = ({ timestamp }: Listed) => !(Number(timestamp) * 1000 < from || Number(timestamp) * 1000 > to);
    const flags = invented.map((event) => ({ ...event, icon: `${originOf(request)}/icons/${event.icon}.svg` }));
    // The placed events follow the invented ones; the two groups aren't sorted together.
    return { data: [...flags, ...placed.filter(isWithin)] };
  });

  app.get('/v4/news', async (request) => {
    const query = request.query as Query;
    checkDivision(query);
    if (!newsLanguages.has(query.language ?? '')) throw new Refusal(`There are no news in "${query.language}"`);
    const { invented, placed } = newsOf(world).between(0, Infinity);
    const drawn = invented.map((article) =>
      article.image ? { ...article, image: `${originOf(request)}/news-pictures/${article.image}.svg` } : article,
    );
    // An unreadable time gives `NaN`, which would make the sort order unreliable. Treating it as 0
    // puts such articles behind those with later dates.
    const timeOf = ({ timestamp }: Listed) => new Date(timestamp as string).getTime() || 0;
    return {
      data: cut(
        [...drawn, ...placed].sort((a: Listed, b: Listed) => timeOf(b) - timeOf(a)),
        query,
      ),
    };
  });
}

function checkDivision(query: Query) {
  if (!divisions.includes(numberIn(query, 'divisionId'))) throw new Refusal(`There is no division ${query.divisionId}`);
}
