import { Locale, Theme } from '~/design-system';

/** The back ends the host chose. */
export const Environment = { Production: 'PRODUCTION', Staging: 'STAGING', UAT: 'UAT' } as const;
export type Environment = (typeof Environment)[keyof typeof Environment];

export const Flavour = { Practice: 'PRACTICE', Trade: 'TRADE' } as const;
export type Flavour = (typeof Flavour)[keyof typeof Flavour];

export type NativeAccount = {
  /** "NOT_AVAILABLE" stands for no account. */
  id: string;
  type?: string;
  fund?: string;
  division?: number;
};

/** Feature flags; a missing one is off. */
export type RemoteConfigs = Partial<Record<RemoteFlag, boolean>>;
export type RemoteFlag =
  | 'enableZelmo'
  | 'enableZelmoMilestone1'
  | 'enableZelmoMilestone2'
  | 'enableRestOrderTicketMargin'
  | 'enableRestOpenTradesTab'
  | 'enableRestPendingOrders'
  | 'enableRestActivityTab'
  | 'enableRestOrderHistoryTab'
  | 'enableRestModifyOrderMargin'
  | 'enableRestModifyTradeMargin'
  | 'enableRestSearch'
  | 'enableRestInstrumentsList'
  | 'enableRestHoldingsSpot'
  | 'enableRestInstrumentInfoSpot'
  | 'enableOrderHistoryDetailsSpot'
  | 'enableRestPendingOrdersSpot'
  | 'enableRestTicketSpot'
  | 'enableRestRiskManagementSpot'
  | 'enableRestModifyOrderSpot'
  | 'enableMT5PushNotifications'
  | 'enableHubComponentsInKGM'
  | 'enableEtfCfdsPromo'
  | 'enableChartsDebugMode';

export type NativeConfigs = {
  language: Locale;
  remoteConfigs?: RemoteConfigs;
  buildVersion?: string;
  bundleVersion?: string;
};

/** What the host decides for its screens. */
export type BridgeState = {
  environment: Environment;
  locale: Locale;
  theme: Theme;
  nativeSelectedAccount?: NativeAccount;
  accountListHidden?: boolean;
  nativeConfigs: NativeConfigs;
  flavour?: Flavour;
};

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const createEnumParser =
  <T extends string>(members: Record<string, T>) =>
  (value: unknown): T | undefined =>
    Object.values(members).find((member) => member === value);

const toOptionalString = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** Languages that the app doesn't speak become English. */
const parseLanguage = (value: unknown) => (value ? (createEnumParser(Locale)(value) ?? Locale.en) : undefined);

function parseNativeAccount(value: unknown): NativeAccount | undefined {
  if (!isRecord(value) || !value.id) return undefined;
  const { id, type, fund, division } = value;
  return {
    id: String(id as string | number),
    type: toOptionalString(type),
    fund: toOptionalString(fund),
    division: typeof division === 'number' ? division : undefined,
  };
}

function parseNativeConfigs(value: unknown): Partial<NativeConfigs> | undefined {
  if (!isRecord(value)) return undefined;
  const { remoteConfigs, buildVersion, bundleVersion } = value;
  const flags = Object.entries(isRecord(remoteConfigs) ? remoteConfigs : {}).filter(([, isOn]) => isOn === true);
  return {
    language: parseLanguage(value.language),
    remoteConfigs: Object.fromEntries(flags),
    buildVersion: toOptionalString(buildVersion),
    bundleVersion: toOptionalString(bundleVersion),
  };
}

const fieldParsers = {
  environment: createEnumParser(Environment),
  locale: parseLanguage,
  theme: createEnumParser(Theme),
  nativeSelectedAccount: parseNativeAccount,
  accountListHidden: (value: unknown) => value === true,
  nativeConfigs: parseNativeConfigs,
  flavour: createEnumParser(Flavour),
};

/** What the host stored, with the defaults filled in. Settings without a language are dropped whole. */
export function validateInitStore(stored: unknown): BridgeState {
  const state = mergeHostFields({}, stored);
  return {
    ...state,
    environment: state.environment ?? Environment.Production,
    locale: state.locale ?? Locale.en,
    theme: state.theme ?? Theme.Dark,
    nativeConfigs: state.nativeConfigs?.language ? state.nativeConfigs : { language: Locale.en },
  };
}

/** The state with the known fields of a host's record, each taken as a whole. A running screen never loses what it needs to be drawn. */
export function mergeHostFields(state: Partial<BridgeState>, record: unknown): Partial<BridgeState> {
  if (!isRecord(record)) return state;
  const parsed = Object.fromEntries(
    Object.entries(fieldParsers)
      .filter(([name]) => Object.hasOwn(record, name))
      .map(([name, parseField]) => [name, parseField(record[name])]),
  ) as Partial<BridgeState>;
  const next = { ...state, ...parsed };
  const settings = parsed.nativeConfigs ?? state.nativeConfigs;
  const language = parsed.nativeConfigs?.language ?? state.nativeConfigs?.language;
  return {
    ...next,
    environment: parsed.environment ?? state.environment,
    locale: parsed.locale ?? state.locale,
    theme: parsed.theme ?? state.theme,
    nativeConfigs: settings && language && { ...settings, language },
  };
}
