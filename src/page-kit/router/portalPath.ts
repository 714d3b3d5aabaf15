/** The pages that the portal shows below "/funding"; the funding screens name them without it. */
const fundingPages =
  /^\/(deposit|withdraw|transfer|funding-history|funding-accounts|add-new-account|bank-accounts|card-profiles)(?![\w-])/;

export const portalPath = (path: string) => (fundingPages.test(path) ? `/funding${path}` : path);
