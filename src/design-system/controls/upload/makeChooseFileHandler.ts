import { type UploadFileEntry } from './UploadFileEntry';

interface ChooseFileOptions {
  files: readonly UploadFileEntry[];
  onFilePick: (files: UploadFileEntry[]) => void;
  onFilePickError?: (error: unknown) => void;
}

/** Lets the user choose files and reports them behind those that are there; a cancelled choice reports nothing. */
export const makeChooseFileHandler =
  ({ files, onFilePick, onFilePickError }: ChooseFileOptions) =>
  async () => {
    try {
      // Nearly no screen needs the device's files.
      const { pickFiles } = await import('~/platform/files');
      const picked = await pickFiles({ multiple: true });
      if (picked.length > 0) onFilePick([...files, ...picked.map((file) => ({ file }))]);
    } catch (error) {
      onFilePickError?.(error);
    }
  };
