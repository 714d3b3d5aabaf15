import { crashReporting } from '~/platform/crashReporting';

/** Records a navigation breadcrumb for crash reports. */
export const addNavigationBreadcrumb = (name: string, details: Record<string, unknown>) =>
  crashReporting.addBreadcrumb(`${name} ${JSON.stringify(details)}`);
