import { type DocumentNode, type TypedDocumentNode } from '@apollo/client';
import { Kind, parse } from 'graphql';
import { type GraphQLDocument } from '../documents';

const parsedDocuments = new Map<string, TypedDocumentNode>();

/** A document's text as the client takes it: the same object for the same text, by which the client knows a query. */
export function parseDocument<Data, Variables extends Record<string, unknown>>(text: GraphQLDocument<Data, Variables>) {
  const document = parsedDocuments.get(text) ?? parse(text);
  parsedDocuments.set(text, document);
  return document as TypedDocumentNode<Data, Variables>;
}

/** The names of the root fields that a document's operations ask for, in their order. */
export const getRootFields = (document: DocumentNode): string[] =>
  document.definitions.flatMap((definition) =>
    definition.kind === Kind.OPERATION_DEFINITION
      ? definition.selectionSet.selections.flatMap((field) => (field.kind === Kind.FIELD ? field.name.value : []))
      : [],
  );
