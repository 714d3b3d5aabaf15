import { useDivisionConfigContext } from '../../shell/core/division/DivisionConfigProvider';
import { type HubMessage, hubMessages } from '../../translations';

export const rebrandingOption = {
  MOBILE_APP: 'MOBILE_APP',
  SCANQR: 'SCANQR',
  SEARCH_TORVEK: 'SEARCH_TORVEK',
  MARL: 'MARL',
} as const;

/** Messages that contain the app's name, in the versions after and before the app was renamed. */
const appNamesByOption = new Map<string, { after: HubMessage; before: HubMessage }>([
  [
    rebrandingOption.SCANQR,
    {
      after: hubMessages.header.toolsMenu.torvekAppReachDescription,
      before: hubMessages.header.toolsMenu.halvixReachDescription,
    },
  ],
  [
    rebrandingOption.SEARCH_TORVEK,
    { after: hubMessages.downloadTorvekMobileText, before: hubMessages.downloadHalvixText },
  ],
  [
    rebrandingOption.MOBILE_APP,
    { after: hubMessages.header.toolsMenu.torvekApp, before: hubMessages.header.toolsMenu.halvixApp },
  ],
  [
    rebrandingOption.MARL,
    { after: hubMessages.tradingToolsAccountsOptions.halvix, before: hubMessages.accountTypes.marlHalvix },
  ],
]);

/**
 * Returns one of the `rebrandingOption` messages, with the app name that the user's division uses. Returns null if the
 * option is unknown.
 */
export function useMobileAppName(option: string): HubMessage | null {
  const hasNewName = !!useDivisionConfigContext()?.newMobileAppName;
  return appNamesByOption.get(option)?.[hasNewName ? 'after' : 'before'] ?? null;
}
