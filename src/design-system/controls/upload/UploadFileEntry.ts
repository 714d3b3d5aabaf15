import { type PickedFile } from '~/platform/files';

/** Selected file with the state that its owner has set. */
export interface UploadFileEntry {
  file: PickedFile;
  errors?: readonly string[];
  isLoading?: boolean;
}
