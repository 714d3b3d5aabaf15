import { type DocumentNode } from '@apollo/client';
import * as client from '@apollo/client/react';
import { type GraphQLDocument } from '../documents';
import { useGraphQLSession } from '../GraphQLProvider';
import { parsed } from './parsed';

// The client's own hooks, for the selected account. Its many overloads can't follow a type parameter, hence the casts.

type Values = Record<string, unknown>;

/** What the client's hooks are given besides the caller's options. */
const useDocument = <Data, Variables extends Values>(text: GraphQLDocument<Data, Variables>, options?: object) =>
  [parsed(text) as DocumentNode, { ...options, client: useGraphQLSession()?.client } as never] as const;

export const useClientQuery = <Data, Variables extends Values>(
  text: GraphQLDocument<Data, Variables>,
  options?: client.useQuery.Options<Data, Variables>,
) => client.useQuery(...useDocument(text, options)) as unknown as client.useQuery.Result<Data, Variables>;

export const useLazyQuery = <Data, Variables extends Values>(
  text: GraphQLDocument<Data, Variables>,
  options?: client.useLazyQuery.Options<Data, Variables>,
) => client.useLazyQuery(...useDocument(text, options)) as unknown as client.useLazyQuery.ResultTuple<Data, Variables>;

export const useMutation = <Data, Variables extends Values>(
  text: GraphQLDocument<Data, Variables>,
  options?: client.useMutation.Options<Data, Variables>,
) => client.useMutation(...useDocument(text, options)) as unknown as client.useMutation.ResultTuple<Data, Variables>;

export const useSubscription = <Data, Variables extends Values>(
  text: GraphQLDocument<Data, Variables>,
  options?: client.useSubscription.Options<Data, Variables>,
) => client.useSubscription(...useDocument(text, options)) as unknown as client.useSubscription.Result<Data>;
