import { identity } from './identity/identity';
import type { BackEnd } from './world';
import { gateway } from './gateway/gateway';
import { graphql, subscriptions } from './graphql/graphql';
import { hub } from './hub/hub';

/** Every outside interface that the sandbox stands in for. A new one is one more line here. */
export const backEnds: BackEnd[] = [identity, gateway, graphql, subscriptions, hub];
