import { type ReactNode } from 'react';
import { DailyStatements, Statements, TransactionHistory } from '~/hub';
import { HubSurroundings } from '../HubSurroundings';

const report = (page: ReactNode) => () => <HubSurroundings>{page}</HubSurroundings>;

export const StatementsPage = report(<Statements />);
export const DailyStatementsPage = report(<DailyStatements />);
export const DtcStatementsPage = report(<DailyStatements isDTC />);
export const TransactionHistoryPage = report(<TransactionHistory />);
