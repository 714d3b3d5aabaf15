import { createSandboxBackEnd } from '../backEnd';
import { renderWithSandboxClock } from '../renderWithSandboxClock';
import { BackOffice } from './BackOffice';

/** The staff's web site around the embeddable pages. */
export function startBackOffice(container: HTMLElement) {
  document.documentElement.dataset.theme = 'light';
  renderWithSandboxClock(container, createSandboxBackEnd(), <BackOffice />);
}
