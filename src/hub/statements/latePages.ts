import { lateComponent } from '~/platform/lateComponent';

// Each report is loaded when it is opened.

export const Statements = lateComponent(async () => (await import('./periodic/Statements')).Statements);
