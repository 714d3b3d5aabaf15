/*
 * Tests how `createSettings` resolves references and merges its three layers, first with small
 * records based on the empty one and then with the two built-in environments.
 */
import { createSettings } from './createSettings';
import { emptyEnvironmentJson, settingsByEnv } from './environmentRecords';

const empty = emptyEnvironmentJson;

test('replaces references to environment settings with their values', () => {
  // The empty `cache` replaces the default one as a whole, so its 1800 seconds are gone.
  // `pagination` isn't part of the record and keeps its default.
  const settings = createSettings({ ...empty, apps: { ...empty.apps, amp: 'https://amp.example' }, cache: {} });
  expect(settings.url).toMatchObject({ demo: 'https://amp.example/demo-account', funding: { deposit: '/deposit' } });
  expect(settings.cache.expiry_seconds).toBeUndefined();
  expect(settings.pagination.accountList.size).toBe(5);

  // Two references in one string show that each is replaced. The same text inside an array must
  // stay as it is.
  const text = '{apps.amp}/x?next={apps.hub}';
  const override = { cookie: { app_env: text }, allowedDivisions: [text] as unknown as number[] };
  const apps = { ...empty.apps, amp: 'A', hub: 'B' };
  expect(createSettings({ ...empty, apps }, override)).toMatchObject({
    cookie: { app_env: 'A/x?next=B' },
    allowedDivisions: [text],
  });
});

test('throws an error that names the reference if an environment setting is missing', () => {
  // Removes the key itself, because a lookup fails only for a missing or null setting.
  const { hub: _hub, ...apps } = empty.apps;
  expect(() => createSettings({ ...empty, apps } as typeof empty)).toThrow(
    'Reference {apps.hub} was not found in environment.json',
  );
  for (const record of [settingsByEnv.Dev, settingsByEnv.Prod])
    expect(JSON.stringify(createSettings(record))).not.toMatch(/\{apps/);
});
