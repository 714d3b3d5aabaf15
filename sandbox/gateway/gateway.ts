import { type BackEnd } from '../world/world';
import { candleRoutes } from './candles';
import { executionRoutes } from './execution';
import { instrumentRoutes } from './instruments';
import { newsroomRoutes } from './newsroom';
import { pictureRoutes } from './pictures';
import { portfolioRoutes } from './portfolio';
import { priceRoutes } from './prices';
import { userRoutes } from './user';

/** The trading gateway: REST calls and four event streams for each account. */
export const gateway: BackEnd = {
  path: 'gateway',
  routes(place) {
    userRoutes(place);
    instrumentRoutes(place);
    priceRoutes(place);
    candleRoutes(place);
    portfolioRoutes(place);
    executionRoutes(place);
    newsroomRoutes(place);
    pictureRoutes(place);
  },
};
