/** Portal pages, including those that no menu links to. */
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
