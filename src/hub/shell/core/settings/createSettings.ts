import { defaultSettings, type DefaultSettings } from './defaultSettings';
import { type EnvironmentRecord } from './environmentRecords';

export class SettingsReferenceError extends Error {}

/** Resolves a reference such as "{apps.hub}" to its value in the environment settings. */
export function getReference(reference: string, environment: object): unknown {
  const path = reference.replace('{', '').replace('}', '').split('.');
  const setting = path.reduce<unknown>(
    (value, name) =>
      typeof value === 'object' && value !== null && Object.hasOwn(value, name)
        ? (value as Record<string, unknown>)[name]
        : undefined,
    environment,
  );
  if (setting == null) throw new SettingsReferenceError(`Reference ${reference} was not found in environment.json`);
  return setting;
}

export const replaceReference = (text: string, environment: object) =>
  (text.match(/\{[^{]*\}/g) ?? []).reduce(
    (rest, reference) => rest.replace(reference, () => String(getReference(reference, environment))),
    text,
  );

/** Returns a copy with all references in strings resolved. Arrays are left unchanged. */
export function replaceReferences<Value>(value: Value, environment: object): Value;
export function replaceReferences(value: unknown, environment: object): unknown {
  if (typeof value === 'string') return replaceReference(value, environment);
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, replaceReferences<unknown>(field, environment)]),
  );
}

export type HubSettings = Omit<DefaultSettings, keyof EnvironmentRecord> & EnvironmentRecord;

/** Merges the default settings, the environment settings and the overrides, in this order. The merge is shallow. */
export const createSettings = (
  environment: EnvironmentRecord,
  override: Partial<DefaultSettings> = {},
): HubSettings => ({
  ...replaceReferences(defaultSettings(), environment),
  ...environment,
  ...replaceReferences(override, environment),
});
