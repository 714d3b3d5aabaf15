import { engine } from '../engine/engine';
import { bankApproval } from '../funding/bank/approval';
import { bankLink } from '../funding/bank/linkPage';
import { cardProcessor } from '../funding/cards/page';
import { backOffice, funding } from '../funding/funding';
import { payPal } from '../funding/payPal';
import { zelmoProviders } from '../funding/zelmo/providersPage';
import { gateway } from '../gateway/gateway';
import { graphql, subscriptions } from '../graphql/graphql';
import { hubBackOffice } from '../hub/backOffice';
import { hub } from '../hub/hub';
import { statements } from '../hub/statements/statements';
import { taxPage } from '../hub/taxPage';
import { identity } from '../identity/identity';
import { inbox } from '../inbox/inbox';
import { pages } from '../pages/pages';
import { tracking } from '../tracking/tracking';
import type { BackEnd } from '../world/world';

/** Every outside interface that the sandbox stands in for. A new one is one more line here. */
export const backEnds: BackEnd[] = [
  identity,
  gateway,
  graphql,
  subscriptions,
  engine,
  funding,
  backOffice,
  bankApproval,
  bankLink,
  cardProcessor,
  payPal,
  zelmoProviders,
  hub,
  statements,
  hubBackOffice,
  tracking,
  inbox,
  taxPage,
  pages,
];
