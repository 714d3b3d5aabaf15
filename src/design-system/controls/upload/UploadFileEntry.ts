import { type PickedFile } from '~/platform/files';

/** A chosen file and what its owner knows of it. */
export interface UploadFileEntry {
  file: PickedFile;
  errors?: readonly string[];
  isLoading?: boolean;
}
