/*
 * Checks that one listener on a fake bridge forwards host events to the handler registered last,
 * and that the listener is removed with its screen.
 */
import { renderHook } from '@testing-library/react-native';
import { installFakeBridge } from '../fakeBridge';
import { useDispatchListenerRef, useHostEventHandler } from './index';

test('sends events from the host app to the flow that was opened last', () => {
  const host = installFakeBridge();
  const { result: handlerRef, unmount: closeScreen } = renderHook(useDispatchListenerRef);
  const received: string[] = [];
  const flow = (name: string) =>
    renderHook(() => useHostEventHandler(handlerRef.current, ({ type }) => received.push(`${name} ${type}`)));

  host.send({ type: 'A' });
  const first = flow('first');
  host.send({ type: 'B' });
  const second = flow('second');
  // This cleanup runs after the second flow has registered, so it must leave the ref alone.
  // Otherwise, C would reach nobody.
  first.unmount();
  host.send({ type: 'C' });
  second.unmount();
  host.send({ type: 'D' });
  expect(received).toEqual(['first B', 'second C']);

  closeScreen();
  expect(host.listeners.size).toBe(0);
});
