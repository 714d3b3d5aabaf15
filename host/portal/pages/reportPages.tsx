import { type ReactNode } from 'react';
import { DailyStatements, Statements, TransactionHistory } from '~/hub';
import { HubProviders } from '../HubProviders';

const createReportPage = (page: ReactNode) => () => <HubProviders>{page}</HubProviders>;

export const StatementsPage = createReportPage(<Statements />);
export const DailyStatementsPage = createReportPage(<DailyStatements />);
export const DtcStatementsPage = createReportPage(<DailyStatements isDTC />);
export const TransactionHistoryPage = createReportPage(<TransactionHistory />);
