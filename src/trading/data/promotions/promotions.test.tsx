/*
 * Tests when the two promotions are shown, and when access to share CFDs is remembered. The helper
 * starts with an account that lacks both asset classes, so the first test depends only on division
 * and flags. The second switches to an account with share CFDs.
 */
import { setUpTradingDataTest } from '../../../../test/setUpTradingDataTest';
import { useAsyncStorage } from '../storage/useAsyncStorage';
import { useShouldShowCFDsPromo, useShouldShowEtfCfdsPromo } from './usePromotions';

async function renderPromotions(division: number, flags: string[] = []) {
  const data = await setUpTradingDataTest({ division, flags });
  // This account's server offers neither share CFDs nor ETF CFDs.
  data.selectAccount(data.getAccountByName('Practice SGD'));
  const { result } = data.render(() => ({
    shown: [useShouldShowCFDsPromo(), useShouldShowEtfCfdsPromo()],
    readSeen: useAsyncStorage('SHARE_CFDS_ENABLED', { hasBeenSeen: false })[0],
  }));
  // Both hooks return false until the asset classes have loaded, so a check for false could pass
  // too early without this wait. The single expected call also shows that the hooks share one
  // request.
  await data.waitFor(() => expect(data.control.calls('*/categories')).toMatchObject([{ status: 200 }]));
  return { ...data, result };
}

// Division 3 may apply for share CFDs but not for ETF CFDs, and division 14 for neither.
test.each([
  ['a KEL user', 4, ['enableEtfCfdsPromo'], [true, true]],
  ['a KEL user without the flag', 4, [], [true, false]],
  ['a KAP user', 3, ['enableEtfCfdsPromo'], [true, false]],
  ['a user of another division', 14, ['enableEtfCfdsPromo'], [false, false]],
])(
  'offers share CFDs and ETF CFDs to %s only if division %s and the feature flags %j allow it',
  async (_name, division, flags, expected) => {
    const { result, waitFor } = await renderPromotions(division, flags);
    await waitFor(() => expect(result.current.shown).toEqual(expected));
  },
);

test('hides the offer to unlock share CFDs if the account already has access to them', async () => {
  const { getAccountByName, result, selectAccount, waitFor } = await renderPromotions(4);
  await waitFor(() => expect(result.current.shown[0]).toBe(true));
  await expect(result.current.readSeen()).resolves.toEqual({ hasBeenSeen: false });
  selectAccount(getAccountByName('Practice USD'));
  // The record is written asynchronously after the asset classes load, so read it repeatedly.
  await waitFor(async () => expect(await result.current.readSeen()).toEqual({ hasBeenSeen: true }));
  expect(result.current.shown[0]).toBe(false);
});
