/*
 * Presses the buttons of a rendered group to check which indexes it reports, first enabled and
 * then disabled.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { Locale, PembloProvider, RadioButtonsGroup, Theme } from '../..';

test('reports each pressed radio button, unless the group is disabled', async () => {
  const onChange = jest.fn();
  const createGroup = (disabled: boolean) => (
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <RadioButtonsGroup options={['Fees', 'Service']} value={1} onChange={onChange} disabled={disabled} />
    </PembloProvider>
  );
  const { rerender } = render(createGroup(false));
  expect(screen.getByRole('radio', { name: 'Service' })).toBeChecked();
  await userEvent.press(screen.getByRole('radio', { name: 'Service' }));
  // The ID starts with the default testID of the group, since none is passed.
  await userEvent.press(screen.getByTestId('radiobuttonsgroup_radiobutton-0'));
  rerender(createGroup(true));
  await userEvent.press(screen.getByRole('radio', { name: 'Fees' }));
  // Pressing Service reports 1 although it is already selected. The press after the rerender adds
  // no third call.
  expect(onChange.mock.calls).toEqual([[1], [0]]);
});
