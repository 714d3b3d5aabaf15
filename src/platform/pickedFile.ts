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

export type FileContent = string | Blob;

/** Names may hold texts of the user or a back end; none may lead into another folder. */
export const safeFileName = (name: string) => name.replace(/[\\/:*?"<>|\p{Cc}]+/gu, '_').replace(/^\.+/, '') || 'file';

export const base64Of = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve((reader.result as string).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error ?? new Error('The file could not be read'));
    reader.readAsDataURL(content);
  });
