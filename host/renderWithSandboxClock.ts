import { type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { createDeviceClock, installClock } from '~/platform/clock';
import { type BackEnd } from './backEnd';

/** Draws a page that lives in the back ends' time. Without them it opens all the same, and tells the failure itself. */
export function renderWithSandboxClock(container: HTMLElement, backEnd: BackEnd, page: ReactNode) {
  const root = createRoot(container);
  const render = () => root.render(page);
  void backEnd
    .now()
    .then((now) => installClock(createDeviceClock(now - Date.now())))
    .then(render, render);
}
