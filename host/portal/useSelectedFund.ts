import { useState } from 'react';
import { type FundingAppEnv } from '~/funding-frontend';

const FUND_STORAGE_KEY = 'fund';

/**
 * Returns the selected fund, live or demo. Each tab stores its own selection and keeps it after a reload, so that a
 * user who is practising doesn't unexpectedly continue with real money.
 */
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
