import { divisions, usualDivision } from './divisions';
import { usualFlags } from './flags';
import type { Environment, Theme } from './messages';

/** What can be chosen on the panel. Each choice stands in the address too. */
export type Settings = {
  screen: string;
  /** An id or a display name. */
  account: string;
  language: string;
  theme: Theme;
  environment: Environment;
  /** The customer's division. Another one begins the scene anew; without one it stays as it is. */
  division?: number;
  /** What the customer has and has done. Another one begins anew; without one it stays as it is. */
  scene?: string;
  /** Exactly the flags that are on. */
  flags: readonly string[];
  /** Initial properties of the screen. */
  properties: Readonly<Record<string, unknown>>;
};

const usualScene = 'everyday';

export const usualSettings: Settings = {
  screen: 'Quenro',
  account: 'Practice USD',
  language: 'en',
  theme: 'dark',
  environment: 'PRODUCTION',
  flags: usualFlags,
  properties: {},
};

/** Properties that aren't texts; ids stay texts even when they look like numbers. */
const readProperty: Record<string, (text: string) => unknown> = {
  bottomPadding: Number,
  displayFinancingInfo: (text) => text !== 'false',
  skipUpdates: (text) => text !== 'false',
};

const list = (text: string) =>
  text
    .split(',')
    .map((item) => item.trim())
    .filter(Boolean);

/** An empty value counts as missing, but `flags=` turns every flag off. */
export function readAddress(search: string): Settings & { bare: boolean } {
  const parameters = new URLSearchParams(search);
  const take = (name: string) => {
    const value = parameters.get(name);
    parameters.delete(name);
    return value;
  };
  const bare = take('bare');
  const flags = take('flags');
  const theme = take('theme')?.toLowerCase();
  const environment = take('environment')?.toUpperCase();
  const screen = take('screen') || usualSettings.screen;
  const division = Number(take('division'));
  const scene = take('scene');
  return {
    screen,
    account: take('account') || usualSettings.account,
    language: take('language') || usualSettings.language,
    theme: theme === 'light' || theme === 'dark' ? theme : usualSettings.theme,
    environment: environment === 'STAGING' || environment === 'UAT' ? environment : usualSettings.environment,
    ...(division in divisions && { division }),
    ...(scene && { scene }),
    flags: flags === null ? usualSettings.flags : list(flags),
    properties: Object.fromEntries([...parameters].map(([name, text]) => [name, readProperty[name]?.(text) ?? text])),
    bare: bare !== null && bare !== 'false',
  };
}

const sameFlags = (one: readonly string[], other: readonly string[]) =>
  one.length === other.length && one.every((flag) => other.includes(flag));

/** The shortest address that leads back to the same settings. */
export function writeAddress({ bare, ...settings }: Settings & { bare?: boolean }): string {
  const parameters = new URLSearchParams();
  const add = (name: 'screen' | 'account' | 'language' | 'environment') => {
    if (settings[name] !== usualSettings[name]) parameters.set(name, settings[name]);
  };
  add('screen');
  add('account');
  add('language');
  if (settings.theme !== usualSettings.theme) parameters.set('theme', settings.theme === 'light' ? 'Light' : 'Dark');
  add('environment');
  if (settings.division && settings.division !== usualDivision) parameters.set('division', String(settings.division));
  if (settings.scene && settings.scene !== usualScene) parameters.set('scene', settings.scene);
  for (const [name, value] of Object.entries(settings.properties)) parameters.set(name, String(value));
  const flags = sameFlags(settings.flags, usualSettings.flags)
    ? []
    : [`flags=${settings.flags.map(encodeURIComponent).join(',')}`];
  const query = [parameters.toString(), ...flags, ...(bare ? ['bare'] : [])].filter(Boolean).join('&');
  return query ? `/?${query}` : '/';
}
