/*
 * Runs the whole trading app as a customer without access, opens a locked list from the watchlist
 * menu and checks the promotion's heading, link, analytics event and explanation. It then switches
 * the account to check that the instruments appear instead.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { pressButton } from '../../../../test/openTicket';
import { openTradingApp } from '../../../../test/openTradingApp';

const sharesAndEtfs = 'Unlock share CFDs and ETF CFDs today';

// The third row has the same heading as the first, but the explanation for shares only and its own
// event.
test.each([
  [4, 'Share CFDs', sharesAndEtfs, /^Before we can offer you share CFDs and ETF CFDs/, 'Share'],
  [3, 'Share CFDs', 'Unlock share CFDs today', /^Before we can offer you share CFDs, /, 'Share'],
  [4, 'ETF CFDs – US', sharesAndEtfs, /^Before we can offer you share CFDs, /, 'ETF'],
])(
  'for customers in division %s, the locked list "%s" shows the promotion "%s"',
  async (division, entry, heading, explanation, kind) => {
    // The spy is shared between the rows, so earlier calls have to be cleared for the count of 1
    // below to hold.
    const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
    const { control, forward, host } = await openTradingApp({
      sandbox: { scene: 'everyday', division },
      account: 'Practice SGD',
      flags: ['enableZelmo', 'enableEtfCfdsPromo'],
    });
    await pressButton('My watchlist');
    await pressButton(entry);
    await screen.findByText(heading);
    await pressButton('Complete now');
    expect(openURL).toHaveBeenCalledTimes(1);
    // The link opens without waiting for the tracking request, so the request may arrive later.
    await waitFor(() =>
      expect(control.calls('/api/tracking').map(({ body }) => (body as { event: string }).event)).toContain(
        `Action | ${kind} CFDs apply from tab`,
      ),
    );
    await pressButton('Why do I need to do this?');
    await screen.findByText(explanation);

    // Accounts with access to these instruments don't see the promotion.
    host.applySettings({ account: 'Practice USD' });
    await forward(1000);
    await screen.findByTestId('EURUSD');
    expect(screen.getByRole('button', { name: 'My watchlist' })).toBeOnTheScreen();
  },
);
