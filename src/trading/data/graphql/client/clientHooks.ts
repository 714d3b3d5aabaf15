/*
 * Lets components pass a typed document text to Apollo's React hooks and get results in that
 * document's types. Each wrapper parses the text, adds the session's client to the caller's
 * options and casts Apollo's result back to the document's data and variables.
 */
import { type DocumentNode } from '@apollo/client';
import * as client from '@apollo/client/react';
import { type GraphQLDocument } from '../documents';
import { useGraphQLSession } from '../GraphQLProvider';
import { parseDocument } from './parseDocument';

// GraphQL client hooks bound to the selected account's session. The casts are needed because TypeScript can't match the
// overloads with type parameters.

type VariableValues = Record<string, unknown>;

/**
 * The client comes after the spread, so it overrides one in the caller's options. Without a
 * session it is undefined, and Apollo falls back to the client from its own React context or
 * throws if there is none. Call this unconditionally while rendering, because it reads the session
 * through a hook.
 */
const useOptionsWithClient = (options?: object) => ({ ...options, client: useGraphQLSession()?.client }) as never;

export const useClientQuery = <Data, Variables extends VariableValues>(
  text: GraphQLDocument<Data, Variables>,
  options?: client.useQuery.Options<Data, Variables>,
) =>
  client.useQuery(
    parseDocument(text) as DocumentNode,
    useOptionsWithClient(options),
  ) as unknown as client.useQuery.Result<Data, Variables>;

export const useLazyQuery = <Data, Variables extends VariableValues>(
  text: GraphQLDocument<Data, Variables>,
  options?: client.useLazyQuery.Options<Data, Variables>,
) =>
  client.useLazyQuery(
    parseDocument(text) as DocumentNode,
    useOptionsWithClient(options),
  ) as unknown as client.useLazyQuery.ResultTuple<Data, Variables>;

export const useMutation = <Data, Variables extends VariableValues>(
  text: GraphQLDocument<Data, Variables>,
  options?: client.useMutation.Options<Data, Variables>,
) =>
  client.useMutation(
    parseDocument(text) as DocumentNode,
    useOptionsWithClient(options),
  ) as unknown as client.useMutation.ResultTuple<Data, Variables>;

export const useSubscription = <Data, Variables extends VariableValues>(
  text: GraphQLDocument<Data, Variables>,
  options?: client.useSubscription.Options<Data, Variables>,
) =>
  client.useSubscription(
    parseDocument(text) as DocumentNode,
    useOptionsWithClient(options),
  ) as unknown as client.useSubscription.Result<Data>;
