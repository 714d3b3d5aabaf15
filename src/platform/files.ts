import { getDocumentAsync } from 'expo-document-picker';
// Uses the legacy API, because the newer one has no types here. For the newer one, the type checker finds the package's
// web files instead of the native ones.
import { cacheDirectory, readAsStringAsync, writeAsStringAsync } from 'expo-file-system/legacy';
import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { Platform, Share } from 'react-native';
import {
  readBlobAsBase64,
  sanitizeFileName,
  type FileContent,
  type PickFilesOptions,
  type PickedFile,
  type ShareOptions,
  type ShareOutcome,
} from './pickedFile';

export type { FileContent, PickFilesOptions, PickedFile, ShareOptions, ShareOutcome } from './pickedFile';

/** Lets the user choose files. Returns an empty list if the user cancels. */
export async function pickFiles({ multiple = false, types = ['*/*'] }: PickFilesOptions = {}): Promise<PickedFile[]> {
  const result = await getDocumentAsync({ multiple, type: types, copyToCacheDirectory: true });
  return (result.assets ?? []).map(({ name, size, mimeType, uri }) => ({
    name,
    size: size ?? 0,
    type: mimeType ?? '',
    handle: uri,
  }));
}

const encoding = 'base64';

export const readAsBase64 = (file: PickedFile): Promise<string> =>
  readAsStringAsync(file.handle as string, { encoding });

async function writeFile(name: string, content: FileContent) {
  const address = `${cacheDirectory}${encodeURIComponent(sanitizeFileName(name))}`;
  if (typeof content === 'string') await writeAsStringAsync(address, content);
  else
    await writeAsStringAsync(address, 'base64' in content ? content.base64 : await readBlobAsBase64(content), {
      encoding,
    });
  return address;
}

/** Opens the share sheet. Only iOS reports whether the user shared the file or dismissed the sheet. */
export async function shareFile(
  name: string,
  content: FileContent,
  type: string,
  { excludedActivityTypes }: ShareOptions = {},
): Promise<ShareOutcome> {
  const address = await writeFile(name, content);
  if (Platform.OS === 'ios') {
    const { action } = await Share.share({ url: address }, { excludedActivityTypes });
    return action === Share.dismissedAction ? 'dismissed' : 'shared';
  }
  if (!(await isAvailableAsync())) throw new Error('This device has no share sheet');
  await shareAsync(address, { mimeType: type, dialogTitle: name });
  return 'unknown';
}

/** Opens the share sheet, because phone apps have no downloads folder of their own. */
export async function saveFile(name: string, content: FileContent, type: string): Promise<void> {
  await shareFile(name, content, type);
}
