export type PickedFile = {
  name: string;
  /** In bytes. */
  size: number;
  /** The media type, empty when the device doesn't know it. */
  type: string;
  /** What `readAsBase64` needs to find the content: a browser's file or a phone's address. */
  handle: unknown;
};

export type PickFilesOptions = { multiple?: boolean; types?: string[] };

/** A text, the browser's own kind of file, or bytes in Base64. */
export type FileContent = string | Blob | { base64: string };

export type ShareOptions = {
  /** What an iPhone's share sheet leaves out. */
  excludedActivityTypes?: string[];
};

/** Not every device tells how its share sheet was left. */
export type ShareOutcome = 'shared' | 'dismissed' | 'unknown';

/** Names may hold texts of the user or a back end; none may lead into another folder. */
export const sanitizeFileName = (name: string) =>
  name.replace(/[\\/:*?"<>|\p{Cc}]+/gu, '_').replace(/^\.+/, '') || 'file';

export const readBlobAsBase64 = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve((reader.result as string).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error ?? new Error('The file could not be read'));
    reader.readAsDataURL(content);
  });
