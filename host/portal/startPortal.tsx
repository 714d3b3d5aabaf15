import { createSandboxBackEnd } from '../backEnd';
import { renderWithSandboxClock } from '../renderWithSandboxClock';
import { getMobileDepositPage } from './MobileDeposit';
import { Portal } from './Portal';

/** Starts the customer portal, which contains the funding and hub pages. */
export function startPortal(container: HTMLElement) {
  const backEnd = createSandboxBackEnd();
  renderWithSandboxClock(
    container,
    backEnd,
    getMobileDepositPage(window.location.pathname) ?? <Portal backEnd={backEnd} />,
  );
}
