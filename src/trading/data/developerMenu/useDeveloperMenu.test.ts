/*
 * Tests the staff email check by itself, then the tap handler in a rendered hook with a stubbed
 * user response and simulated pauses.
 */
import { setUpTradingDataTest } from '../../../../test/setUpTradingDataTest';
import { useCachedUser } from '../account/useUserExtendedQuery';
import { isStaffEmail, useDeveloperMenu } from './useDeveloperMenu';

test.each([
  [' Kim@Staff.Example ', '@staff.example', true],
  ['kim@customer.example', '@staff.example', false],
  ['kim@staff.example.org', '@staff.example', false],
  [undefined, '@staff.example', false],
  ['kim@customer.example', '', false],
])('for the email address "%s" and the staff domain "%s", isStaffEmail returns %s', (email, suffix, expected) => {
  expect(isStaffEmail(email, suffix)).toBe(expected);
});

// Each pause precedes its tap. Four 400 ms pauses total 1600 ms but still count, because every tap
// restarts the 500 ms timer. Nine taps open the menu once: the fifth resets the count, and the
// other four don't reach five again.
test.each([
  [1, 'five quick taps', 'kim@staff.torvek.example', [0, 400, 400, 400, 400]],
  [0, 'a pause before the fifth tap', 'kim@staff.torvek.example', [0, 400, 400, 400, 600]],
  [1, 'nine taps', 'kim@staff.torvek.example', [0, 1, 1, 1, 1, 1, 1, 1, 1]],
  [0, 'five quick taps', 'kim@customer.example', [0, 1, 1, 1, 1]],
])('opens the developer menu %d times after %s by %s', async (times, _name, email, pauses) => {
  const { control, forward, render, waitFor } = await setUpTradingDataTest();
  control.fault({ path: '*/v4/user', kind: 'status', status: 200, body: { data: { email, accounts: [] } } });
  const onOpen = jest.fn();
  const { result } = render(() => ({ user: useCachedUser(), ...useDeveloperMenu(onOpen) }));
  // The handler uses the user from its render, so taps before the user has loaded would fail the
  // staff check.
  await waitFor(() => expect(result.current.user).toBeDefined());
  for (const pause of pauses) {
    await forward(pause);
    result.current.handleEmailTap();
  }
  expect(onOpen).toHaveBeenCalledTimes(times);
});
