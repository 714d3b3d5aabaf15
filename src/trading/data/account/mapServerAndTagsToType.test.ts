import { mapServerAndTagsToType } from './mapServerAndTagsToType';

test.each([
  ['torvek', ['KGM', 'PAXOS'], 'CRYPTO'],
  ['torvek-demo', ['KGM'], 'KGM'],
  ['torvek', undefined, 'KEL'],
  ['kj-demo', ['PAXOS'], 'KJ'],
  ['constructor', [], undefined],
])('maps the server %s with the tags %j to the account type %s', (server, tags, type) => {
  expect(mapServerAndTagsToType(server, tags)).toBe(type);
});
