import { defaultDivision, divisions } from './divisions';
import { defaultFlags } from './flags';
import type { Environment, Theme } from './messages';

/** Settings of the simulated phone. All of them can be set in the URL. */
export type Settings = {
  screen: string;
  /** ID or display name of the selected account. */
  account: string;
  language: string;
  theme: Theme;
  environment: Environment;
  /** Division of the customer. Changing it restarts the scene. If omitted, the division stays the same. */
  division?: number;
  /**
   * Name of the scene, which defines the customer's accounts and past activity. Selecting another scene starts it from
   * the beginning. If omitted, the scene stays the same.
   */
  scene?: string;
  /** Enabled flags. All others are disabled. */
  flags: readonly string[];
  /** Initial properties of the screen. */
  properties: Readonly<Record<string, unknown>>;
};

const defaultScene = 'everyday';

export const defaultSettings: Settings = {
  screen: 'Quenro',
  account: 'Practice USD',
  language: 'en',
  theme: 'dark',
  environment: 'PRODUCTION',
  flags: defaultFlags,
  properties: {},
};

/** Parsers for properties that aren't strings. IDs stay strings, even if they look like numbers. */
const propertyParsers: Record<string, (text: string) => unknown> = {
  bottomPadding: Number,
  displayFinancingInfo: (text) => text !== 'false',
  skipUpdates: (text) => text !== 'false',
};

const parseList = (text: string) =>
  text
    .split(',')
    .map((item) => item.trim())
    .filter(Boolean);

/** If `flags` is empty, all flags are disabled. If it is missing, the default flags are used. */
export function parseSettingsUrl(search: string): Settings & { bare: boolean } {
  const parameters = new URLSearchParams(search);
  const takeParameter = (name: string) => {
    const value = parameters.get(name);
    parameters.delete(name);
    return value;
  };
  const bare = takeParameter('bare');
  const flags = takeParameter('flags');
  const theme = takeParameter('theme')?.toLowerCase();
  const environment = takeParameter('environment')?.toUpperCase();
  const screen = takeParameter('screen') || defaultSettings.screen;
  const division = Number(takeParameter('division'));
  const scene = takeParameter('scene');
  return {
    screen,
    account: takeParameter('account') || defaultSettings.account,
    language: takeParameter('language') || defaultSettings.language,
    theme: theme === 'light' || theme === 'dark' ? theme : defaultSettings.theme,
    environment: environment === 'STAGING' || environment === 'UAT' ? environment : defaultSettings.environment,
    ...(division in divisions && { division }),
    ...(scene && { scene }),
    flags: flags === null ? defaultSettings.flags : parseList(flags),
    properties: Object.fromEntries(
      [...parameters].map(([name, text]) => [name, propertyParsers[name]?.(text) ?? text]),
    ),
    bare: bare !== null && bare !== 'false',
  };
}

const hasSameFlags = (first: readonly string[], second: readonly string[]) =>
  first.length === second.length && first.every((flag) => second.includes(flag));

/** Returns the URL for the settings. Default values are left out. */
export function buildSettingsUrl({ bare, ...settings }: Settings & { bare?: boolean }): string {
  const parameters = new URLSearchParams();
  const addIfChanged = (name: 'screen' | 'account' | 'language' | 'environment') => {
    if (settings[name] !== defaultSettings[name]) parameters.set(name, settings[name]);
  };
  addIfChanged('screen');
  addIfChanged('account');
  addIfChanged('language');
  if (settings.theme !== defaultSettings.theme) parameters.set('theme', settings.theme === 'light' ? 'Light' : 'Dark');
  addIfChanged('environment');
  if (settings.division && settings.division !== defaultDivision) parameters.set('division', String(settings.division));
  if (settings.scene && settings.scene !== defaultScene) parameters.set('scene', settings.scene);
  for (const [name, value] of Object.entries(settings.properties)) parameters.set(name, String(value));
  const flags = hasSameFlags(settings.flags, defaultSettings.flags)
    ? []
    : [`flags=${settings.flags.map(encodeURIComponent).join(',')}`];
  const query = [parameters.toString(), ...flags, ...(bare ? ['bare'] : [])].filter(Boolean).join('&');
  return query ? `/?${query}` : '/';
}
