import { useState } from 'react';
import { type FundingAppEnv } from '~/funding-frontend';

const FUND_STORAGE_KEY = 'fund';

/** Live or demo: each tab has its own, and keeps it over a reload, or a customer who practises would go on with real money. */
export function useSelectedFund() {
  const [fund, setFund] = useState<FundingAppEnv>(() =>
    globalThis.sessionStorage?.getItem(FUND_STORAGE_KEY) === 'demo' ? 'demo' : 'live',
  );
  const switchFund = () => {
    const other = fund === 'live' ? 'demo' : 'live';
    globalThis.sessionStorage?.setItem(FUND_STORAGE_KEY, other);
    setFund(other);
  };
  return { fund, switchFund };
}
