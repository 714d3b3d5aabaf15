declare const shape: unique symbol;

/** GraphQL document as a string, with types for its variables and result. */
export type GraphQLDocument<Data, Variables extends Record<string, unknown> = Record<string, never>> = string & {
  readonly [shape]?: (variables: Variables) => Data;
};

/**
 * Creates a typed document. It remains a string, so that screens don't have to load the GraphQL parser. Use `${}` to
 * insert fragments.
 *
 * @example
 *   graphql<{ pendingOrders: Order[] | null }>('query PendingOrders { pendingOrders { id } }');
 */
export const graphql = <Data, Variables extends Record<string, unknown> = Record<string, never>>(text: string) =>
  text as GraphQLDocument<Data, Variables>;
