declare const shape: unique symbol;

/** A GraphQL document as its text, with the shape of what it asks for and what it gives. */
export type GraphQLDocument<Data, Variables extends Record<string, unknown> = Record<string, never>> = string & {
  readonly [shape]?: (variables: Variables) => Data;
};

/**
 * `graphql<{ pendingOrders: Order[] | null }>('query PendingOrders { pendingOrders { id } }')`. Texts, so that screens
 * needn't load what reads them; fragments are put in with `${}`.
 */
export const graphql = <Data, Variables extends Record<string, unknown> = Record<string, never>>(text: string) =>
  text as GraphQLDocument<Data, Variables>;
