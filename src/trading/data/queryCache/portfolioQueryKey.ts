/** The first word of the keys of all that orders change. */
export const portfolioQueryKey = ['portfolio'];
