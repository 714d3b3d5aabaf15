/*
 * Registers the calendar and news routes directly on the app, so they need no account in their
 * URL. A handler validates the query, reads `invented` and `placed` records for a period and
 * merges them into one `data` array. Only invented records have their picture names expanded to
 * URLs; placed records keep whatever shape they were given.
 */
import { getEconomicCalendar } from '../newsroom/calendar';
import { getNews } from '../newsroom/news';
import { type NewsroomRecord } from '../newsroom/records';
import { ApiError } from '../world/apiError';
import { divisions } from '../world/user';
import { type RouteContext } from '../world/world';
import { getGatewayUrl, getRequiredNumber, paginate, type QueryParams } from './request';

const MAX_CALENDAR_SPAN_MS = 31 * 86_400_000;
const newsLanguages = new Set('ar de el en es fa fr it ja ko nl pl pt ru tr zh'.split(' '));

/** Routes for the economic calendar and the news, which are always in English. */
export function registerNewsroomRoutes({ app, world }: RouteContext) {
  app.get('/v4/calendar', async (request) => {
    const query = request.query as QueryParams;
    checkDivision(query);
    if (!query.language) throw new ApiError('"language" is missing');
    const from = getRequiredNumber(query, 'from');
    const to = getRequiredNumber(query, 'to');
    // A period of exactly 31 days still passes, as does one with equal start and end.
    if (from > to || to - from > MAX_CALENDAR_SPAN_MS) throw new ApiError('The period must not be longer than 31 days');
    const { invented, placed } = getEconomicCalendar(world).between(from, to);
    // Records whose timestamp converts to `NaN` are always included, to test how clients handle them.
    const isWithin = ({ timestamp }: NewsroomRecord) =>
      !(Number(timestamp) * 1000 < from || Number(timestamp) * 1000 > to);
    const events = invented.map((event) => ({ ...event, icon: `${getGatewayUrl(request)}/icons/${event.icon}.svg` }));
    return { data: [...events, ...placed.filter(isWithin)] };
  });

  app.get('/v4/news', async (request) => {
    const query = request.query as QueryParams;
    checkDivision(query);
    // A missing language is looked up as an empty string, which isn't in the set, so it is
    // rejected in the same way as an unsupported one.
    if (!newsLanguages.has(query.language ?? '')) throw new ApiError(`There is no news in "${query.language}"`);
    // News has no period parameters, so the full range is requested here and `paginate` limits the
    // response after sorting.
    const { invented, placed } = getNews(world).between(0, Infinity);
    const articles = invented.map((article) =>
      article.image ? { ...article, image: `${getGatewayUrl(request)}/news-pictures/${article.image}.svg` } : article,
    );
    // Missing or unreadable timestamps count as 0. With `NaN` the comparison below would have no
    // defined order.
    const getTime = ({ timestamp }: NewsroomRecord) => new Date(timestamp as string).getTime() || 0;
    return {
      data: paginate(
        [...articles, ...placed].sort((a: NewsroomRecord, b: NewsroomRecord) => getTime(b) - getTime(a)),
        query,
      ),
    };
  });
}

function checkDivision(query: QueryParams) {
  // A missing or non-numeric ID already fails in `getRequiredNumber`. The conversion also matters
  // because `includes` wouldn't match the text "4" with the number 4.
  if (!divisions.includes(getRequiredNumber(query, 'divisionId')))
    throw new ApiError(`There is no division ${query.divisionId}`);
}
