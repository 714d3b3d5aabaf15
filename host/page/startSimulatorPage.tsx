import { createRoot } from 'react-dom/client';
import { SimulatorPage } from './SimulatorPage';

/** The phone in its frame, with the panel beside it. */
export function startSimulatorPage(container: HTMLElement) {
  createRoot(container).render(<SimulatorPage />);
}
