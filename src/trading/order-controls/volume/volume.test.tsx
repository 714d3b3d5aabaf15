/*
 * Checks the step calculation on its own, then the complete volume field with its buttons,
 * messages and margin text. `renderVolumeInput` installs a clock that stands still and a parent
 * that stores the volume, so holds and delays advance only when a test calls `wait`. Edits are
 * sent as the full text of the field, and the tests compare what the parent receives with what the
 * field shows.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { installClock } from '~/platform/clock';
import { SandboxClock } from '../../../../sandbox/world/clock';
import { ThemeAndLocaleProvider } from '../../../../test/ThemeAndLocaleProvider';
import { OrderVolumeInput, type OrderVolumeInputProps } from './OrderVolumeInput';
import { applyVolumeDelta } from './volumeSteps';

const none = undefined;

// Halfway case: 0.05 - 0.02 = 0.03 is one and a half steps and rounds up to 0.04. Minimum case:
// 0.02 - 0.02 = 0 is raised to 0.01, and only another press would empty the field. Maximum case:
// 99.99 + 0.1 is rounded to a multiple of the step and then limited to 100.
test.each([
  ['starting at the minimum', none, 1, 0.01, 0.01],
  ['emptying the field below the minimum', 0.01, -1, 0.01, none],
  ['rounded to a multiple of the step', 1.23, 1, 0.1, 1.3],
  ['rounded up halfway between two steps', 0.05, -1, 0.02, 0.04],
  ['stopping at the minimum before emptying the field', 0.02, -1, 0.02, 0.01],
  ['stopping at the maximum', 99.99, 1, 0.1, 100],
] as const)(
  'pressing plus or minus selects the next valid volume (%s)',
  (_name, value, deltaSign, effectiveStep, expected) => {
    const limits = { disabled: false, minVolume: 0.01, maxVolume: 100, precision: 2 };
    // `toEqual` ignores undefined properties, so the row that empties the field matches a result
    // without `next`.
    expect(applyVolumeDelta({ ...limits, value, deltaSign, effectiveStep })).toEqual({ mutate: true, next: expected });
  },
);

// `renderVolumeInput` replaces the shared clock, so this call follows each test to keep the halted
// one from affecting the next.
afterEach(() => installClock());

function renderVolumeInput(props: Partial<OrderVolumeInputProps> = {}) {
  const clock = new SandboxClock({ at: 0, held: true });
  installClock(clock);
  const onChange = jest.fn();
  // The volume has to flow back into the field. With a fixed value, each repeated step would start
  // from the same volume and a hold would never get past the first one.
  function StatefulVolumeInput() {
    const [value, setValue] = useState(props.value);
    const change = (next?: number) => {
      onChange(next);
      setValue(next);
    };
    // `value` and `onChange` come after the spread, so `props.value` only sets the initial volume.
    return (
      <OrderVolumeInput
        minVolume={0.01}
        maxVolume={50}
        volumeStep={0.01}
        precision={2}
        currency="EUR"
        {...props}
        value={value}
        onChange={change}
      />
    );
  }
  render(<StatefulVolumeInput />, { wrapper: ThemeAndLocaleProvider });
  const wait = (ms: number) => {
    // Advances in small portions, each in its own `act`, so that React renders the new volume
    // before the next step is due. One big jump could run several steps on the same old volume.
    for (let elapsed = 0; elapsed < ms; elapsed += 10) act(() => clock.forward(10));
  };
  return { onChange, wait, field: screen.getByLabelText('Volume') };
}

// A release after 200 ms comes before the hold delay of 480 ms, so the press itself makes the
// step. After 500 ms, the hold has made one step and the press adds none. For 3020 ms, there is 1
// step at 480 ms, then 12 at intervals of 90 ms and 24 at 60 ms, which makes 37 by 3000 ms. The
// next would follow at 3040 ms.
test.each([
  [200, 1, '0.01'],
  [500, 1, '0.01'],
  [3020, 37, '0.37'],
])('holding the plus button for %d ms increases the volume by %d step(s)', (ms, steps, text) => {
  const { onChange, wait, field } = renderVolumeInput();
  const plus = screen.getByRole('button', { name: 'Increase Volume' });
  fireEvent(plus, 'pressIn');
  wait(ms);
  fireEvent(plus, 'pressOut');
  // React Native reports the press after the release, even after a hold, so this must not add
  // another step.
  fireEvent.press(plus);
  // Gives a repetition that survived the release time to show up in the number of calls.
  wait(1000);
  expect(onChange).toHaveBeenCalledTimes(steps);
  expect(field).toHaveProp('value', text);
});

test('keeps "0." after the 5 is deleted from "0.5", so that typing 3 does not result in 3 lots', () => {
  const { onChange, field } = renderVolumeInput({ value: 0.5 });
  fireEvent(field, 'focus');
  fireEvent.changeText(field, '0.');
  // The parent has no volume at this point, although the field still shows the typed text.
  expect(onChange).toHaveBeenLastCalledWith(none);
  expect(field).toHaveProp('value', '0.');
  fireEvent(field, 'blur');
  expect(field).toHaveProp('value', '');
});

test.each([
  [none, { isPending: true }, '~ EUR'],
  [1, { inputReady: false, marginRequired: 5 }, '~ —'],
  [1, { isPending: true, isError: true }, '~ … EUR'],
  [1, { isError: true, marginRequired: 5 }, '~ —'],
  [1, { marginRequired: 1234.5 }, '~ 1,234.50 EUR'],
])('for a volume of %s lots and the margin preview %j, shows the required margin as "%s"', (value, preview, text) => {
  // The preview of the row comes last and overrides the defaults, which describe a complete order
  // without a pending request or an error.
  renderVolumeInput({ value, orderPreviewMargin: { inputReady: true, isPending: false, isError: false, ...preview } });
  expect(screen.getByText(text)).toBeOnTheScreen();
});

// In the first row, "150" exceeds 50 and is rejected. The following "15." and "15.5" don't lower
// the volume, so the message stays until "15." reduces 15.5 to 15. The second row needs a maximum
// of 15,678 so that the regrouped number is allowed.
test.each([
  ['a volume above the maximum', 'the user deletes a digit', 50, ['150', '15.', '15.5'], '15.'],
  ['a third decimal', 'typing a comma turns 15.678 into 15678', 15_678, ['15.', '15.67', '15.678'], '15.67,'],
])(
  'shows the volume limits after the user types %s, and hides them when %s',
  (_, _until, maxVolume, rejectedEdits, acceptedEdit) => {
    const { wait, field } = renderVolumeInput({ value: 15, maxVolume, limitsMessage: 'At most 50' });
    fireEvent(field, 'focus');
    // Sends the key before the new text, which is the order in which React Native reports typing.
    const edit = (text: string) => {
      fireEvent(field, 'keyPress', { nativeEvent: { key: text.at(-1) } });
      fireEvent.changeText(field, text);
    };
    rejectedEdits.forEach(edit);
    wait(130);
    expect(screen.getByText('At most 50')).toBeOnTheScreen();
    edit(acceptedEdit);
    wait(130);
    // `queryByText` returns null if nothing matches, whereas `getByText` would throw.
    expect(screen.queryByText('At most 50')).toBeNull();
  },
);

test('does not round a typed volume if four decimals are allowed', () => {
  // The smaller minimum and step match the four decimals, so the typed 0.5 should reach the parent
  // unchanged.
  const { onChange, field } = renderVolumeInput({ minVolume: 0.0001, volumeStep: 0.0001, precision: 4 });
  fireEvent.changeText(field, '0.5');
  expect(onChange.mock.calls).toEqual([[0.5]]);
});
