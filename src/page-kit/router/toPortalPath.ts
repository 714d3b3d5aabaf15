/** The pages that the portal shows below "/funding"; the funding screens name them without it. */
const fundingPagePattern =
  /^\/(deposit|withdraw|transfer|funding-history|funding-accounts|add-new-account|bank-accounts|card-profiles)(?![\w-])/;

export const toPortalPath = (path: string) => (fundingPagePattern.test(path) ? `/funding${path}` : path);
