import { fireEvent, screen } from '@testing-library/react-native';
import { renderRootScreen } from '../../../test/renderRootScreen';

const dismissed = (sent: readonly { type: string }[]) => sent.filter(({ type }) => type === 'NATIVE_DISMISS_SCREEN');

test('a flow waits for the configuration under its bar, then shows the accounts of the fund', async () => {
  const { host, sandbox } = await renderRootScreen('Deposit', { account: 'Live USD' });
  sandbox.control.fault({ path: '*/division-config', kind: 'slow', ms: 800 });
  expect(await screen.findByText('Add Funds')).toBeOnTheScreen();
  expect(screen.getByLabelText('Loading')).toBeOnTheScreen();
  expect(await screen.findByText('Live GBP')).toBeOnTheScreen();
  expect(screen.queryByText(/Practice/)).toBeNull();
  fireEvent.press(screen.getByText('Cancel'));
  expect(dismissed(host.view().actions)).toHaveLength(1);
});
