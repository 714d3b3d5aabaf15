import { useState } from 'react';
import { useLocale } from '~/design-system';
import { Link, TextSize } from '~/design-system/funding';
import { useExclusiveTask, useHostType } from '~/page-kit';
import { browser } from '~/platform/browser';
import { wait } from '~/platform/clock';
import { openUrl } from '~/platform/opener';
import { useIsMounted } from '~/platform/useIsMounted';
import { message } from '../../translations';

/**
 * Time for which further taps are ignored after the page has opened, in milliseconds. Phones report that a page has
 * opened before it covers the app, so the app would still receive the second tap of a double tap.
 */
const PAGE_OPENING_MS = 600;

/**
 * Opens a payment provider's page, and ignores double taps. The portal opens it in the same tab, and the app in the
 * phone's browser.
 */
export function useOpenPaymentPage() {
  const { lang } = useLocale();
  const isPhone = useHostType() === 'phone';
  const [blockedUrl, setBlockedUrl] = useState<string>();
  const isMounted = useIsMounted();
  const { run } = useExclusiveTask();
  return {
    open: (url: string) =>
      run(async () => {
        // The user may have left the page while the payment was being created.
        if (!isMounted.current) return;
        const hasOpened = isPhone ? await openUrl(url) : browser.openPage(url);
        setBlockedUrl(hasOpened ? undefined : url);
        if (hasOpened && isPhone) await wait(PAGE_OPENING_MS);
      }),
    reset: () => setBlockedUrl(undefined),
    /** Link to the page, shown only if it couldn't be opened automatically. */
    link: blockedUrl !== undefined && (
      <Link title={lang(message('zelmo.deposit.openPage'))} url={blockedUrl} textSize={TextSize.size16} />
    ),
  };
}
