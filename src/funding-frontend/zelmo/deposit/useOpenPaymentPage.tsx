import { useState } from 'react';
import { useLocale } from '~/design-system';
import { Link, TextSize } from '~/design-system/funding';
import { useExclusiveTask, useHostType } from '~/page-kit';
import { browser } from '~/platform/browser';
import { wait } from '~/platform/clock';
import { openUrl } from '~/platform/opener';
import { useIsMounted } from '~/platform/useIsMounted';
import { message } from '../../translations';

/** A phone says that the page has opened before it covers the app: the second tap of two still arrives here. */
const PAGE_OPENING_MS = 600;

/** Leads to a provider's page, once for a double tap: the portal in its own tab, the app in the phone's browser. */
export function useOpenPaymentPage() {
  const { lang } = useLocale();
  const isPhone = useHostType() === 'phone';
  const [blockedUrl, setBlockedUrl] = useState<string>();
  const isMounted = useIsMounted();
  const { run } = useExclusiveTask();
  return {
    open: (url: string) =>
      run(async () => {
        // Whoever has left meanwhile stays where they are.
        if (!isMounted.current) return;
        const hasOpened = isPhone ? await openUrl(url) : browser.openPage(url);
        setBlockedUrl(hasOpened ? undefined : url);
        if (hasOpened && isPhone) await wait(PAGE_OPENING_MS);
      }),
    reset: () => setBlockedUrl(undefined),
    /** Stands in for a page that could not be opened from here. */
    link: blockedUrl !== undefined && (
      <Link title={lang(message('zelmo.deposit.openPage'))} url={blockedUrl} textSize={TextSize.size16} />
    ),
  };
}
