import { type ComponentType } from 'react';
import { FeAdminDailyStatements, FeAdminTransactionHistory } from '~/hub';
import { type Client } from './sandboxControl';
import { AdjustmentsPanel } from './panels/AdjustmentsPanel';
import { BankAccountPanel } from './panels/BankAccountPanel';
import { FailedTransactionsPanel } from './panels/FailedTransactionsPanel';
import { FilesPanel } from './panels/FilesPanel';
import { createHubPanel } from './panels/createHubPanel';
import { StatementsPanel } from './panels/StatementsPanel';
import { TransfersPanel } from './panels/TransfersPanel';
import { UploadResultsPanel } from './panels/UploadResultsPanel';

export type PanelProps = {
  client: Client;
  /** Selects another client. */
  onClientSelect: (client: Client) => void;
};

type ClientPanel = { title: string; Panel: ComponentType<PanelProps> };

/** Panels that are only shown for clients with access to funding. */
const fundingPanels: readonly ClientPanel[] = [
  { title: 'Transfers', Panel: TransfersPanel },
  { title: 'New bank account', Panel: BankAccountPanel },
  { title: 'Failed transactions', Panel: FailedTransactionsPanel },
  { title: 'Upload results', Panel: UploadResultsPanel },
  { title: 'Files', Panel: FilesPanel },
];

/** To show another hub component, add `{ title: 'Title', Panel: createHubPanel(FeAdminPart) }`. */
const hubPanels: readonly ClientPanel[] = [
  { title: 'Statements', Panel: StatementsPanel },
  { title: 'Trade confirmations', Panel: createHubPanel(FeAdminDailyStatements) },
  { title: 'Transaction history', Panel: createHubPanel(FeAdminTransactionHistory) },
  { title: 'Adjustments', Panel: AdjustmentsPanel },
];

/**
 * Returns the panels for a client, one for each tab. To add a funding or hub component, add a line to the lists above.
 */
export const getClientPanels = ({ has_funding: hasFunding }: Client) => [
  ...(hasFunding ? fundingPanels : []),
  ...hubPanels,
];
