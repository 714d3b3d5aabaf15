/*
 * Mounts the simulator page as a React root in the container.
 */
import { createRoot } from 'react-dom/client';
import { SimulatorPage } from './SimulatorPage';

export function startSimulatorPage(container: HTMLElement) {
  createRoot(container).render(<SimulatorPage />);
}
