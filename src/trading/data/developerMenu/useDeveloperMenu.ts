import { useEffect, useRef } from 'react';
import { useAppConfig } from '~/app-shell/trading-config';
import { type Cancel, runAfter } from '~/platform/clock';
import { crashReporting } from '~/platform/crashReporting';
import { useCachedUser } from '../account/useUserExtendedQuery';

const REQUIRED_TAPS = 5;
const MAX_TAP_INTERVAL_MS = 500;
/** Email suffix that identifies staff. If empty, no user is treated as staff. */
const staffEmailSuffix: string = '@staff.torvek.example';

export const isStaffEmail = (email: string | undefined, suffix = staffEmailSuffix): boolean =>
  suffix !== '' && Boolean(email?.trim().toLowerCase().endsWith(suffix));

/**
 * Returns a tap handler. After five quick taps by a staff member, it calls `onOpen`, which defaults to opening the
 * host's developer menu.
 */
export function useDeveloperMenu(onOpen?: () => void) {
  const { showDeveloperMenu } = useAppConfig();
  const user = useCachedUser();
  const taps = useRef(0);
  const cancelReset = useRef<Cancel>(undefined);
  useEffect(() => () => cancelReset.current?.(), []);

  return {
    handleEmailTap: () => {
      cancelReset.current?.();
      taps.current += 1;
      if (taps.current < REQUIRED_TAPS) {
        cancelReset.current = runAfter(MAX_TAP_INTERVAL_MS, () => {
          taps.current = 0;
          crashReporting.addBreadcrumb('Tap sequence timed out, count reset.');
        });
        return;
      }
      taps.current = 0;
      if (!isStaffEmail(user?.email)) return;
      crashReporting.addBreadcrumb(`Developer Menu trigger: ${REQUIRED_TAPS} taps detected on allowed email`);
      (onOpen ?? showDeveloperMenu)();
    },
  };
}
