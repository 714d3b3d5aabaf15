import { type UploadFileEntry } from './UploadFileEntry';

interface ChooseFileOptions {
  files: readonly UploadFileEntry[];
  onFilePick: (files: UploadFileEntry[]) => void;
  onFilePickError?: (error: unknown) => void;
}

/**
 * Returns a handler that opens the file picker and appends the selected files to the list. Cancelling isn't reported.
 */
export const makeChooseFileHandler =
  ({ files, onFilePick, onFilePickError }: ChooseFileOptions) =>
  async () => {
    try {
      // Loaded on demand, because very few screens access the device's files.
      const { pickFiles } = await import('~/platform/files');
      const picked = await pickFiles({ multiple: true });
      if (picked.length > 0) onFilePick([...files, ...picked.map((file) => ({ file }))]);
    } catch (error) {
      onFilePickError?.(error);
    }
  };
