import { useDivisionConfigContext } from '../../shell/core/division/DivisionConfigProvider';
import { type HubMessage, hubMessages } from '../../translations';

export const rebrandingOption = {
  MOBILE_APP: 'MOBILE_APP',
  SCANQR: 'SCANQR',
  SEARCH_TORVEK: 'SEARCH_TORVEK',
  MARL: 'MARL',
} as const;

/** Messages with the app's new name (`after`) and its previous name (`before`). */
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
 * Returns the message for a `rebrandingOption`, with the app name that the user's division uses. Returns null if the
 * option is unknown.
 */
export function useMobileAppName(option: string): HubMessage | null {
  const hasNewName = !!useDivisionConfigContext()?.newMobileAppName;
  return appNamesByOption.get(option)?.[hasNewName ? 'after' : 'before'] ?? null;
}
