/*
 * Pairs a picked file with its error texts and loading state.
 */
import { type PickedFile } from '~/platform/files';

export interface UploadFileEntry {
  file: PickedFile;
  errors?: readonly string[];
  isLoading?: boolean;
}
