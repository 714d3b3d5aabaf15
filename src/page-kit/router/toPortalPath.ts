/** Pages that are under "/funding" in the portal. The funding screens use their paths without this prefix. */
const fundingPagePattern =
  /^\/(deposit|withdraw|transfer|funding-history|funding-accounts|add-new-account|bank-accounts|card-profiles)(?![\w-])/;

export const toPortalPath = (path: string) => (fundingPagePattern.test(path) ? `/funding${path}` : path);
