import { createRoot } from 'react-dom/client';
import { SimulatorPage } from './SimulatorPage';

/** Starts the page with the simulated phone and the settings panel. */
export function startSimulatorPage(container: HTMLElement) {
  createRoot(container).render(<SimulatorPage />);
}
