import { sandboxBackEnd } from '../backEnd';
import { drawInTime } from '../drawInTime';
import { mobileDepositAt } from './MobileDeposit';
import { Portal } from './Portal';

/** The customer's web site around the funding and hub pages. */
export function startPortal(container: HTMLElement) {
  const backEnd = sandboxBackEnd();
  drawInTime(container, backEnd, mobileDepositAt(window.location.pathname) ?? <Portal backEnd={backEnd} />);
}
