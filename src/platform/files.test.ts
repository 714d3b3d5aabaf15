import { writeAsStringAsync } from 'expo-file-system/legacy';
import { Share } from 'react-native';
import { shareFile } from './files';

jest.mock('expo-file-system/legacy', () => ({ cacheDirectory: 'file:///cache/', writeAsStringAsync: jest.fn() }));

test('writes shared images as binary data and shared text unchanged', async () => {
  jest.spyOn(Share, 'share').mockResolvedValue({ action: Share.sharedAction });
  await shareFile('code.png', { base64: 'iVBORw0KGgo=' }, 'image/png');
  await shareFile('list.csv', 'a,b', 'text/csv');
  expect(jest.mocked(writeAsStringAsync).mock.calls).toEqual([
    ['file:///cache/code.png', 'iVBORw0KGgo=', { encoding: 'base64' }],
    ['file:///cache/list.csv', 'a,b'],
  ]);
});
