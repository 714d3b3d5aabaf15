import { createRoot } from 'react-dom/client';
import { BackOffice } from './BackOffice';

/** The staff's web site around the embeddable pages. */
export function startBackOffice(container: HTMLElement) {
  document.documentElement.dataset.theme = 'light';
  createRoot(container).render(<BackOffice />);
}
