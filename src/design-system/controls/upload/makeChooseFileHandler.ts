import { type UploadFileEntry } from './UploadFileEntry';

interface ChooseFileOptions {
  files: readonly UploadFileEntry[];
  onFilePick: (files: UploadFileEntry[]) => void;
  onFilePickError?: (error: unknown) => void;
}

/**
 * Returns a handler that lets the user select files and adds them to the end of the list. Nothing is reported if the
 * user cancels.
 */
export const makeChooseFileHandler =
  ({ files, onFilePick, onFilePickError }: ChooseFileOptions) =>
  async () => {
    try {
      // Loaded on demand, because very few screens need the device's files.
      const { pickFiles } = await import('~/platform/files');
      const picked = await pickFiles({ multiple: true });
      if (picked.length > 0) onFilePick([...files, ...picked.map((file) => ({ file }))]);
    } catch (error) {
      onFilePickError?.(error);
    }
  };
