/*
 * Loads the hub before the index, because import order decides how a cycle resolves.
 */
import * as hub from './exports';
import * as entry from './index';

test('the hub can be loaded first: no circle of imports leaves one of its names empty', () => {
  expect(Object.entries(hub).filter(([, value]) => value === undefined)).toEqual([]);
  expect(entry.CloseAccountDrawer).toBe(hub.CloseAccountDrawer);
});
