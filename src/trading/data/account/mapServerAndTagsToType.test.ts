import { mapServerAndTagsToType } from './mapServerAndTagsToType';

test.each([
  ['torvek', ['KGM', 'PAXOS'], 'CRYPTO'],
  ['torvek-demo', ['KGM'], 'KGM'],
  ['torvek', undefined, 'KEL'],
  ['kj-demo', ['PAXOS'], 'KJ'],
  ['constructor', [], undefined],
])('maps server %s with tags %j to account type %s', (server, tags, type) => {
  expect(mapServerAndTagsToType(server, tags)).toBe(type);
});
