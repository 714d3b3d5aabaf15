export { openGraphQLSession, type GraphQLSession } from './openGraphQLSession';
export { createServerTicket } from './createServerTicket';
export { useQuery } from './useQuery';
export { useLazyQuery, useMutation, useSubscription } from './clientHooks';
export { useBooksUpdate, usePendingOrdersUpdate, useTradesUpdate } from './liveUpdates';
export { useHoldingsUpdate } from './useHoldingsUpdate';
export { useGraphQLList } from './useGraphQLList';
