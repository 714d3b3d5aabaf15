import { getDocumentAsync } from 'expo-document-picker';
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
  const result = await getDocumentAsync({ multiple, type: types, base64: false });
  return (result.assets ?? []).map(({ name, size, mimeType, uri, file }) => ({
    name,
    size: size ?? 0,
    type: mimeType ?? '',
    handle: file ?? uri,
  }));
}

export const readAsBase64 = (file: PickedFile): Promise<string> => readBlobAsBase64(file.handle as Blob);

const toBlobPart = (content: FileContent): BlobPart =>
  typeof content === 'object' && 'base64' in content
    ? Uint8Array.from(atob(content.base64), (byte) => byte.charCodeAt(0))
    : content;

/** Downloads the content as a file. */
export async function saveFile(name: string, content: FileContent, type: string): Promise<void> {
  const address = URL.createObjectURL(new Blob([toBlobPart(content)], { type }));
  const link = document.createElement('a');
  link.href = address;
  link.download = sanitizeFileName(name);
  link.click();
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
}

/** Opens the share sheet if the browser has one. Otherwise downloads the file. */
export async function shareFile(
  name: string,
  content: FileContent,
  type: string,
  _options?: ShareOptions,
): Promise<ShareOutcome> {
  const files = [new File([toBlobPart(content)], sanitizeFileName(name), { type })];
  if (!navigator.canShare?.({ files })) {
    await saveFile(name, content, type);
    return 'unknown';
  }
  try {
    await navigator.share({ files });
    return 'shared';
  } catch (error) {
    if (error instanceof DOMException && error.name === 'AbortError') return 'dismissed';
    throw error;
  }
}
