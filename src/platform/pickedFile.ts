export type PickedFile = {
  name: string;
  /** Size in bytes. */
  size: number;
  /** MIME type, or an empty string if it is unknown. */
  type: string;
  /** Reference for `readAsBase64`: a `File` in browsers, a URI on phones. */
  handle: unknown;
};

export type PickFilesOptions = { multiple?: boolean; types?: string[] };

/** Text, a browser `Blob`, or Base64-encoded binary data. */
export type FileContent = string | Blob | { base64: string };

export type ShareOptions = {
  /** Activities to hide in the iOS share sheet. */
  excludedActivityTypes?: string[];
};

/** `unknown` if the device doesn't report what the user did in the share sheet. */
export type ShareOutcome = 'shared' | 'dismissed' | 'unknown';

/**
 * Replaces characters that are invalid in file names. Names can contain untrusted text and must not refer to another
 * folder.
 */
export const sanitizeFileName = (name: string) =>
  name.replace(/[\\/:*?"<>|\p{Cc}]+/gu, '_').replace(/^\.+/, '') || 'file';

export const readBlobAsBase64 = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve((reader.result as string).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error ?? new Error('The file could not be read'));
    reader.readAsDataURL(content);
  });
