import { type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { createDeviceClock, installClock } from '~/platform/clock';
import { type BackEnd } from './backEnd';

/**
 * Renders a page that uses the back ends' time. If they don't respond, the page is rendered anyway and shows the error
 * itself.
 */
export function renderWithSandboxClock(container: HTMLElement, backEnd: BackEnd, page: ReactNode) {
  const root = createRoot(container);
  const render = () => root.render(page);
  void backEnd
    .getServerTime()
    .then((now) => installClock(createDeviceClock(now - Date.now())))
    .then(render, render);
}
