import { crashReporting } from '~/platform/crashReporting';

/** Adds the route that the user has opened to the breadcrumbs of later crash reports. */
export const addNavigationBreadcrumb = (name: string, details: Record<string, unknown>) =>
  crashReporting.addBreadcrumb(`${name} ${JSON.stringify(details)}`);
