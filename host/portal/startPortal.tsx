import { createRoot } from 'react-dom/client';
import { installClock, machineClock } from '~/platform/clock';
import { sandboxBackEnd } from '../backEnd';
import { mobileDepositAt } from './MobileDeposit';
import { Portal } from './Portal';

/** The customer's web site around the funding and hub pages. */
export function startPortal(container: HTMLElement) {
  const backEnd = sandboxBackEnd();
  const root = createRoot(container);
  const page = mobileDepositAt(window.location.pathname) ?? <Portal backEnd={backEnd} />;
  const draw = () => root.render(page);
  // The page lives in the back ends' time; without them it opens all the same, and its pages tell the failure.
  void backEnd
    .now()
    .then((now) => installClock(machineClock(now - Date.now())))
    .then(draw, draw);
}
