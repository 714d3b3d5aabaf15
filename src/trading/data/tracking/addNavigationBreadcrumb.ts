import { crashReporting } from '~/platform/crashReporting';

/** Notes for a later crash report which route the user has come to. */
export const addNavigationBreadcrumb = (name: string, details: Record<string, unknown>) =>
  crashReporting.addBreadcrumb(`${name} ${JSON.stringify(details)}`);
