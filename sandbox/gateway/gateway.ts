/*
 * Combines the separate route groups into one back end, reached under `/api/gateway`. Each group
 * receives the same context and so works with the same app and world. A new group has no effect
 * until it is called in `routes`.
 */
import { type BackEnd } from '../world/world';
import { registerCandleRoutes } from './candleRoutes';
import { registerExecutionRoutes } from './execution';
import { registerInstrumentRoutes } from './instruments';
import { registerNewsroomRoutes } from './newsroomRoutes';
import { registerImageRoutes } from './imageRoutes';
import { registerPortfolioRoutes } from './portfolio';
import { registerPriceRoutes } from './prices';
import { registerUserRoutes } from './user';

/** Simulated trading gateway, with REST routes and four event streams per account. */
export const gateway: BackEnd = {
  path: 'gateway',
  routes(context) {
    registerUserRoutes(context);
    registerInstrumentRoutes(context);
    registerPriceRoutes(context);
    registerCandleRoutes(context);
    registerPortfolioRoutes(context);
    registerExecutionRoutes(context);
    registerNewsroomRoutes(context);
    registerImageRoutes(context);
  },
};
