/*
 * Covers tag precedence, untagged accounts, a server whose tags are ignored, and `constructor`, a
 * key that plain objects inherit.
 */
import { mapServerAndTagsToType } from './mapServerAndTagsToType';

test.each([
  ['torvek', ['KGM', 'PAXOS'], 'CRYPTO'],
  ['torvek-demo', ['KGM'], 'KGM'],
  ['torvek', undefined, 'KEL'],
  ['kj-demo', ['PAXOS'], 'KJ'],
  ['constructor', [], undefined],
])('an account on the server "%s" with the tags %j has the type %s', (server, tags, type) => {
  expect(mapServerAndTagsToType(server, tags)).toBe(type);
});
