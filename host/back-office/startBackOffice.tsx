import { createSandboxBackEnd } from '../backEnd';
import { renderWithSandboxClock } from '../renderWithSandboxClock';
import { BackOffice } from './BackOffice';

/** Starts the website for the broker's staff, which embeds funding and hub pages. */
export function startBackOffice(container: HTMLElement) {
  document.documentElement.dataset.theme = 'light';
  renderWithSandboxClock(container, createSandboxBackEnd(), <BackOffice />);
}
