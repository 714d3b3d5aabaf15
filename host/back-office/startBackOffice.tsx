import { createSandboxBackEnd } from '../backEnd';
import { renderWithSandboxClock } from '../renderWithSandboxClock';
import { BackOffice } from './BackOffice';

/** Starts the web site for the broker's staff, which embeds pages of funding and hub. */
export function startBackOffice(container: HTMLElement) {
  document.documentElement.dataset.theme = 'light';
  renderWithSandboxClock(container, createSandboxBackEnd(), <BackOffice />);
}
