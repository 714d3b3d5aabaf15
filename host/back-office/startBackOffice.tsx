import { sandboxBackEnd } from '../backEnd';
import { drawInTime } from '../drawInTime';
import { BackOffice } from './BackOffice';

/** The staff's web site around the embeddable pages. */
export function startBackOffice(container: HTMLElement) {
  document.documentElement.dataset.theme = 'light';
  drawInTime(container, sandboxBackEnd(), <BackOffice />);
}
