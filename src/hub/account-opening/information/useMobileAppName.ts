import { useDivisionConfigContext } from '../../shell/core/division/DivisionConfigProvider';
import { type HubMessage, message } from '../../translations';

export const rebrandingOption = {
  MOBILE_APP: 'MOBILE_APP',
  SCANQR: 'SCANQR',
  SEARCH_TORVEK: 'SEARCH_TORVEK',
  MARL: 'MARL',
} as const;

/** In each division's words: the new name of the app, and the one before. */
const names = new Map<string, { after: HubMessage; before: HubMessage }>([
  [
    rebrandingOption.SCANQR,
    {
      after: message('header.toolsMenu.torvekAppReachDescription'),
      before: message('header.toolsMenu.halvixReachDescription'),
    },
  ],
  [
    rebrandingOption.SEARCH_TORVEK,
    { after: message('downloadTorvekMobileText'), before: message('downloadHalvixText') },
  ],
  [
    rebrandingOption.MOBILE_APP,
    { after: message('header.toolsMenu.torvekApp'), before: message('header.toolsMenu.halvixApp') },
  ],
  [
    rebrandingOption.MARL,
    { after: message('tradingToolsAccountsOptions.halvix'), before: message('accountTypes.marlHalvix') },
  ],
]);

/** What the division calls the app; null for what has no such text. */
export function useMobileAppName(option: string): HubMessage | null {
  const hasNewName = !!useDivisionConfigContext()?.newMobileAppName;
  return names.get(option)?.[hasNewName ? 'after' : 'before'] ?? null;
}
