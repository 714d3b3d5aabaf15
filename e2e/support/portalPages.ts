/** The portal's pages, including those that are only reachable through links and not through a menu. */
export const portalPages = [
  'accounts',
  'funding/deposit',
  'funding/withdraw',
  'funding/transfer',
  'funding/funding-history',
  'funding/funding-accounts',
  'funding/add-new-account',
  'funding/card-profiles',
  'reports/statements',
  'reports/statements/by-day',
  'reports/statements/daily',
  'reports/transaction-history',
  'error',
  'kit',
];
