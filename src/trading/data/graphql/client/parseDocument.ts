import { type DocumentNode, type TypedDocumentNode } from '@apollo/client';
import { Kind, parse } from 'graphql';
import { type GraphQLDocument } from '../documents';

const parsedDocuments = new Map<string, TypedDocumentNode>();

/** Parses a document. Returns the same object for the same text, because the client identifies queries by reference. */
export function parseDocument<Data, Variables extends Record<string, unknown>>(text: GraphQLDocument<Data, Variables>) {
  const document = parsedDocuments.get(text) ?? parse(text);
  parsedDocuments.set(text, document);
  return document as TypedDocumentNode<Data, Variables>;
}

/** Returns the names of the root fields in a document's operations, in order. */
export const getRootFields = (document: DocumentNode): string[] =>
  document.definitions.flatMap((definition) =>
    definition.kind === Kind.OPERATION_DEFINITION
      ? definition.selectionSet.selections.flatMap((field) => (field.kind === Kind.FIELD ? field.name.value : []))
      : [],
  );
