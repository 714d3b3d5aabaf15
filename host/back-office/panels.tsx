import { type ComponentType } from 'react';
import { type Client } from './control';
import { BankAccountPanel } from './panels/BankAccountPanel';
import { FailedTransactionsPanel } from './panels/FailedTransactionsPanel';
import { FilesPanel } from './panels/FilesPanel';
import { TransfersPanel } from './panels/TransfersPanel';
import { UploadResultsPanel } from './panels/UploadResultsPanel';

/** What the back office shows of a client, one tab each. An embeddable of funding or hub is one more line here. */
export const panels: readonly { title: string; Panel: ComponentType<{ client: Client }> }[] = [
  { title: 'Transfers', Panel: TransfersPanel },
  { title: 'New bank account', Panel: BankAccountPanel },
  { title: 'Failed transactions', Panel: FailedTransactionsPanel },
  { title: 'Upload results', Panel: UploadResultsPanel },
  { title: 'Files', Panel: FilesPanel },
];
