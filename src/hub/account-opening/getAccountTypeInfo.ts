/*
 * Builds the content of the cards on which the user compares account platforms. The platform
 * selects the message keys, and the division selects the wording for each key and the labels of
 * the rows. Texts are translated here through the `lang` function passed in, so callers receive
 * finished strings and no hook is needed.
 */
import { type useLocale } from '~/design-system';
import { getLabel } from '~/page-kit';
import { HubDivision } from '../shell/core/HubDivision';
import { type HubMessage, hubMessages } from '../translations';
import { AccountPlatform } from './AccountPlatform';

/** Content of a platform's card, with up to three rows about its markets and apps. */
export type AccountTypeInfo = {
  id: AccountPlatform;
  title: string;
  /**
   * Undefined unless the card is for MT5 and hedging is available there.
   */
  typeLabel?: string;
  rows: { label: string; content: string }[];
};

const { HALVIX, MT4, MT5 } = AccountPlatform;

const titles: Record<AccountPlatform, HubMessage> = {
  [HALVIX]: hubMessages.tradingToolsAccountsOptions.halvix,
  [MT4]: hubMessages.accountTypes.marlMT4short,
  [MT5]: hubMessages.accountTypes.torvekOne,
};

const { accountTypeCheckboxInfo, hedgingEnabled } = hubMessages;
const { trade } = hubMessages.action;

/**
 * Halvix and MT4 share the key for markets and differ only in the apps they list.
 */
const infoKeysByPlatform: Record<AccountPlatform, { trade: string; platforms: string }> = {
  [HALVIX]: { trade: 'tradeInfo_marl_mt4', platforms: 'platformsInfo_marl' },
  [MT4]: { trade: 'tradeInfo_marl_mt4', platforms: 'platformsInfo_mt4' },
  [MT5]: { trade: 'tradeInfo_TorvekOne', platforms: 'platformsInfo_TorvekOne' },
};

const { KC, VOD, KEL, KAP, KAP_CFD, KAU } = HubDivision;

type AccountTypeContext = { division?: number; hasMt5Hedging: boolean; lang: ReturnType<typeof useLocale>['lang'] };

export function getAccountTypeInfo(
  id: AccountPlatform,
  { division, hasMt5Hedging, lang }: AccountTypeContext,
): AccountTypeInfo {
  const keys = infoKeysByPlatform[id];
  // On Halvix and MT4, the Asian divisions offer the same markets as the Australian one.
  const tradingDivision = id !== MT5 && (division === KAP || division === KAP_CFD) ? KAU : division;
  // Uses the user's own division unless another one is given. The assertion relies on `getLabel`
  // finding a text for each key in the table above, so a new key needs a message as well.
  const getText = (key: string, fromDivision = division) => lang(getLabel(accountTypeCheckboxInfo, key, fromDivision)!);
  // Only the markets are looked up with the substituted division. For KAP_CFD on MT4 that is KAU,
  // while the apps still come from KAP_CFD.
  const markets = getText(keys.trade, tradingDivision);
  // Looks at the division alone, so it selects the short label for all three platforms in KC and
  // VOD.
  const hasOnlyForex = division === KC || division === VOD;
  const { tradeCFD, tradeSpreadbets, platforms } = accountTypeCheckboxInfo;
  return {
    id,
    title: lang(titles[id]),
    typeLabel: id === MT5 && hasMt5Hedging ? lang(hedgingEnabled).toUpperCase() : undefined,
    rows: [
      { label: `${hasOnlyForex ? lang(trade).toUpperCase() : lang(tradeCFD)}:`, content: markets },
      ...(division === KEL && id !== MT5
        ? [{ label: `${lang(tradeSpreadbets).toUpperCase()}:`, content: markets }]
        : []),
      { label: `${lang(platforms).toUpperCase()}:`, content: getText(keys.platforms) },
    ],
  };
}

/**
 * Filtering twice keeps the order within each part and leaves the input unchanged: Halvix, MT4,
 * MT5 becomes MT5, Halvix, MT4.
 */
export const putMt5First = (platforms: readonly AccountPlatform[]) => [
  ...platforms.filter((platform) => platform === MT5),
  ...platforms.filter((platform) => platform !== MT5),
];
