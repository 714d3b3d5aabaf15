import { useState } from 'react';
import { useLocale } from '~/design-system';
import { Link, TextSize } from '~/design-system/funding';
import { usePlace } from '~/page-kit';
import { browser } from '~/platform/browser';
import { openAddress } from '~/platform/opener';
import { useIsThere } from '~/platform/useIsThere';
import { message } from '../../translations';

/** Leads to a provider's page: the portal in its own tab, the app in the phone's browser. */
export function usePaymentPage() {
  const { lang } = useLocale();
  const isPhone = usePlace() === 'phone';
  const [closed, setClosed] = useState<string>();
  const isThere = useIsThere();
  return {
    open: async (address: string) => {
      // Whoever has left meanwhile stays where they are.
      if (!isThere.current) return;
      const hasOpened = isPhone ? await openAddress(address) : browser.openPage(address);
      setClosed(hasOpened ? undefined : address);
    },
    forget: () => setClosed(undefined),
    /** Stands in for a page that could not be opened from here. */
    link: closed !== undefined && (
      <Link title={lang(message('zelmo.deposit.openPage'))} url={closed} textSize={TextSize.size16} />
    ),
  };
}
