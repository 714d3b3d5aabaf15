import { createRoot } from 'react-dom/client';
import { Page } from './Page';

/** The phone in its frame, with the panel beside it. */
export function startPage(container: HTMLElement) {
  createRoot(container).render(<Page />);
}
