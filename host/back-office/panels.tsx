import { type ComponentType } from 'react';
import { type Client } from './control';
import { TransfersPanel } from './panels/TransfersPanel';

/** What the back office shows of a client, one tab each. An embeddable of funding or hub is one more line here. */
export const panels: readonly { title: string; Panel: ComponentType<{ client: Client }> }[] = [
  { title: 'Transfers', Panel: TransfersPanel },
];
