import { type PickedFile } from '~/platform/files';

/** Selected file with its upload state. */
export interface UploadFileEntry {
  file: PickedFile;
  errors?: readonly string[];
  isLoading?: boolean;
}
