import { tradingEngine } from '../engine/tradingEngine';
import { bankApprovalPage } from '../funding/bank/bankAccountApproval';
import { bankLinkPage } from '../funding/bank/bankLinkPage';
import { cardProcessorPage } from '../funding/cards/page';
import { backOfficeFunding, funding } from '../funding/funding';
import { payPalPage } from '../funding/payPal';
import { paymentProviderPage } from '../funding/zelmo/paymentProviderPage';
import { gateway } from '../gateway/gateway';
import { graphql, subscriptions } from '../graphql/graphql';
import { backOfficeHub } from '../hub/backOfficeHub';
import { hub } from '../hub/hub';
import { statements } from '../hub/statements/statements';
import { taxPage } from '../hub/taxPage';
import { identityProvider } from '../identity/identityProvider';
import { marketingInbox } from '../inbox/marketingInbox';
import { pages } from '../pages/pages';
import { tracking } from '../tracking/tracking';
import type { BackEnd } from '../world/world';

/** All simulated back ends. Register new ones here. */
export const backEnds: BackEnd[] = [
  identityProvider,
  gateway,
  graphql,
  subscriptions,
  tradingEngine,
  funding,
  backOfficeFunding,
  bankApprovalPage,
  bankLinkPage,
  cardProcessorPage,
  payPalPage,
  paymentProviderPage,
  hub,
  statements,
  backOfficeHub,
  tracking,
  marketingInbox,
  taxPage,
  pages,
];
