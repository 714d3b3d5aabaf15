import { type DocumentNode } from '@apollo/client';
import * as client from '@apollo/client/react';
import { type GraphQLDocument } from '../documents';
import { useGraphQLSession } from '../GraphQLProvider';
import { parsed } from './parsed';

// The client's own hooks, for the selected account. Its many overloads can't follow a type parameter, hence the casts.

type Values = Record<string, unknown>;

/** The caller's options, with the client of the account's session. */
const useWithClient = (options?: object) => ({ ...options, client: useGraphQLSession()?.client }) as never;

export const useClientQuery = <Data, Variables extends Values>(
  text: GraphQLDocument<Data, Variables>,
  options?: client.useQuery.Options<Data, Variables>,
) =>
  client.useQuery(parsed(text) as DocumentNode, useWithClient(options)) as unknown as client.useQuery.Result<
    Data,
    Variables
  >;

export const useLazyQuery = <Data, Variables extends Values>(
  text: GraphQLDocument<Data, Variables>,
  options?: client.useLazyQuery.Options<Data, Variables>,
) =>
  client.useLazyQuery(
    parsed(text) as DocumentNode,
    useWithClient(options),
  ) as unknown as client.useLazyQuery.ResultTuple<Data, Variables>;

export const useMutation = <Data, Variables extends Values>(
  text: GraphQLDocument<Data, Variables>,
  options?: client.useMutation.Options<Data, Variables>,
) =>
  client.useMutation(parsed(text) as DocumentNode, useWithClient(options)) as unknown as client.useMutation.ResultTuple<
    Data,
    Variables
  >;

export const useSubscription = <Data, Variables extends Values>(
  text: GraphQLDocument<Data, Variables>,
  options?: client.useSubscription.Options<Data, Variables>,
) =>
  client.useSubscription(
    parsed(text) as DocumentNode,
    useWithClient(options),
  ) as unknown as client.useSubscription.Result<Data>;
