/*
 * Turns untyped settings from the host into a typed state. Known fields go through a table of
 * parsers, which drop or replace values they can't use, and unknown fields are left out.
 * `validateInitStore` merges a stored record into an empty state and then fills in defaults. Later
 * changes are merged into the current state by the same function, where an invalid value leaves a
 * required setting as it was but clears an optional one.
 */
import { Locale, Theme } from '~/design-system';

/** Environment of the back ends, as selected by the host. */
export const Environment = { Production: 'PRODUCTION', Staging: 'STAGING', UAT: 'UAT' } as const;
export type Environment = (typeof Environment)[keyof typeof Environment];

export const Flavour = { Practice: 'PRACTICE', Trade: 'TRADE' } as const;
export type Flavour = (typeof Flavour)[keyof typeof Flavour];

export type NativeAccount = {
  /** Account ID, or "NOT_AVAILABLE" if no account is selected. */
  id: string;
  /**
   * Any string from the host. It isn't checked against a list of known types here.
   */
  type?: string;
  fund?: string;
  division?: number;
};

/** Feature flags. Missing flags are off. */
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

/** Settings that the host provides to its screens. */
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

/**
 * Compares with the members' values, not their keys, and is case-sensitive: for `Environment`,
 * "PRODUCTION" is accepted, but "Production" gives undefined.
 */
const createEnumParser =
  <T extends string>(members: Record<string, T>) =>
  (value: unknown): T | undefined =>
    Object.values(members).find((member) => member === value);

const toOptionalString = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** Falls back to English for unsupported languages. */
const parseLanguage = (value: unknown) => (value ? (createEnumParser(Locale)(value) ?? Locale.en) : undefined);

/**
 * An account without a truthy ID counts as no account, so null or an empty ID clears the
 * selection. Numeric IDs become strings: 9 gives "9".
 */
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

/**
 * For a record, the result contains all four keys, even if the host sent only some of them. New
 * configs therefore replace the earlier flags and versions as a whole instead of being merged with
 * them.
 */
function parseNativeConfigs(value: unknown): Partial<NativeConfigs> | undefined {
  if (!isRecord(value)) return undefined;
  const { remoteConfigs, buildVersion, bundleVersion } = value;
  // Only the boolean true turns a flag on. Values such as 1 or "true" are dropped, which is the
  // same as off. Flag names aren't checked.
  const flags = Object.entries(isRecord(remoteConfigs) ? remoteConfigs : {}).filter(([, isOn]) => isOn === true);
  return {
    language: parseLanguage(value.language),
    remoteConfigs: Object.fromEntries(flags),
    buildVersion: toOptionalString(buildVersion),
    bundleVersion: toOptionalString(bundleVersion),
  };
}

/**
 * The keys must match the names of the host's fields. A field without a parser here never gets
 * into the state.
 */
const fieldParsers = {
  environment: createEnumParser(Environment),
  locale: parseLanguage,
  theme: createEnumParser(Theme),
  nativeSelectedAccount: parseNativeAccount,
  // Never undefined: anything but true, including null, shows the list.
  accountListHidden: (value: unknown) => value === true,
  nativeConfigs: parseNativeConfigs,
  flavour: createEnumParser(Flavour),
};

/**
 * Returns the state stored by the host, with defaults for missing values. If `nativeConfigs` has no language, its other
 * values are ignored, too.
 */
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

/**
 * Merges the host's settings into the state. Settings that are required for rendering keep their value if the new one
 * is invalid.
 */
export function mergeHostFields(state: Partial<BridgeState>, record: unknown): Partial<BridgeState> {
  // Returns the same object, so a payload that isn't a record changes nothing.
  if (!isRecord(record)) return state;
  // Parses only the fields that the record contains. An absent field keeps its value, whereas an
  // explicit null for `nativeSelectedAccount` is parsed to undefined and removes the account.
  const parsed = Object.fromEntries(
    Object.entries(fieldParsers)
      .filter(([name]) => Object.hasOwn(record, name))
      .map(([name, parseField]) => [name, parseField(record[name])]),
  ) as Partial<BridgeState>;
  // Undefined results overwrite old values here. That is intended for optional fields; the
  // required ones are restored below.
  const next = { ...state, ...parsed };
  const settings = parsed.nativeConfigs ?? state.nativeConfigs;
  // Configs without a language inherit the previous one. If the state has "zh-CN" and the host
  // sends only flags, the result is the new flags with "zh-CN". If neither has a language,
  // `nativeConfigs` stays undefined.
  const language = parsed.nativeConfigs?.language ?? state.nativeConfigs?.language;
  return {
    ...next,
    environment: parsed.environment ?? state.environment,
    locale: parsed.locale ?? state.locale,
    theme: parsed.theme ?? state.theme,
    nativeConfigs: settings && language && { ...settings, language },
  };
}
