import { useDivisionConfigContext } from '../../shell/core/division/DivisionConfigProvider';
import { type HubMessage, hubMessages } from '../../translations';

export const rebrandingOption = {
  MOBILE_APP: 'MOBILE_APP',
  SCANQR: 'SCANQR',
  SEARCH_TORVEK: 'SEARCH_TORVEK',
  MARL: 'MARL',
} as const;

/** In each division's words: the new name of the app, and the one before. */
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

/** What the division calls the app; null for what has no such text. */
export function useMobileAppName(option: string): HubMessage | null {
  const hasNewName = !!useDivisionConfigContext()?.newMobileAppName;
  return appNamesByOption.get(option)?.[hasNewName ? 'after' : 'before'] ?? null;
}
