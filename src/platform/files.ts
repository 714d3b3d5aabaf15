import { getDocumentAsync } from 'expo-document-picker';
// The package's newer interface has no types here, since its web files hide the phone's from the type checker.
import { cacheDirectory, readAsStringAsync, writeAsStringAsync } from 'expo-file-system/legacy';
import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { base64Of, safeFileName, type FileContent, type PickFilesOptions, type PickedFile } from './pickedFile';

export type { FileContent, PickFilesOptions, PickedFile } from './pickedFile';

/** Lets the user choose files; gives none when the choice was cancelled. */
export async function pickFiles({ multiple = false, types = ['*/*'] }: PickFilesOptions = {}): Promise<PickedFile[]> {
  const choice = await getDocumentAsync({ multiple, type: types, copyToCacheDirectory: true });
  return (choice.assets ?? []).map(({ name, size, mimeType, uri }) => ({
    name,
    size: size ?? 0,
    type: mimeType ?? '',
    handle: uri,
  }));
}

const encoding = 'base64';

export const readAsBase64 = (file: PickedFile): Promise<string> =>
  readAsStringAsync(file.handle as string, { encoding });

/** A phone has no downloads of the app's own: the user chooses in the share sheet where the file goes. */
export async function saveFile(name: string, content: FileContent, type: string): Promise<void> {
  const address = `${cacheDirectory}${encodeURIComponent(safeFileName(name))}`;
  if (typeof content === 'string') await writeAsStringAsync(address, content);
  else await writeAsStringAsync(address, await base64Of(content), { encoding });
  if (!(await isAvailableAsync())) throw new Error('This device has no share sheet');
  await shareAsync(address, { mimeType: type, dialogTitle: name });
}

export const shareFile = saveFile;
