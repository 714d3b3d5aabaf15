/*
 * Combines a label, a description, a button that opens the file picker, the list of attached files
 * and an optional upload button. Picking and removing both end in `onFilePick` with a new array,
 * which the parent has to pass back as `files` to make the change visible. The upload itself is
 * only signalled through `onUpload`, and its progress comes back as `isUploading`.
 */
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { Button } from '../button/Button';
import { ButtonSize, ButtonType } from '../button/enumerations';
import { Label } from '../label/Label';
import { FileList } from './FileList';
import { makeChooseFileHandler } from './makeChooseFileHandler';
import { type UploadFileEntry } from './UploadFileEntry';

export interface UploadProps {
  label?: string;
  description?: string;
  files?: readonly UploadFileEntry[];
  /** Called with the complete updated list after files were added or removed. */
  onFilePick: (files: UploadFileEntry[]) => void;
  /**
   * Also receives an error thrown by `onFilePick` while picked files are being added. If omitted,
   * such errors are dropped silently.
   */
  onFilePickError?: (error: unknown) => void;
  /** If omitted, there is no upload button. */
  onUpload?: () => void;
  /**
   * Blocks the file selection and shows the upload button as loading. The rows don't follow it:
   * their spinners depend on each entry's `isLoading`.
   */
  isUploading?: boolean;
  /**
   * Also hides the file list and the upload button, but leaves `files` itself untouched.
   */
  disabled?: boolean;
  /** Type of the file selection button. */
  buttonType?: ButtonType;
  hideUploadIcon?: boolean;
  /** Whether the buttons are sized to their content. */
  fit?: boolean;
  /**
   * Replaces the translated title. An empty string counts as a title, because only a missing value
   * falls back to the translation.
   */
  uploadTitle?: string;
  chooseFileTitle?: string;
  buttonBackgroundColor?: string;
  borderRadius?: number;
  testID?: string;
}

/** Lets the user attach files. The parent component stores the list and uploads the files. */
export function Upload({
  label,
  description,
  files = [],
  onFilePick,
  onFilePickError,
  onUpload,
  isUploading = false,
  disabled = false,
  buttonType = ButtonType.Secondary,
  hideUploadIcon = false,
  fit = true,
  uploadTitle,
  chooseFileTitle,
  buttonBackgroundColor,
  borderRadius,
  testID = 'upload',
}: UploadProps) {
  const { lang } = useLocale();
  // Created on each render, so picked files are appended to the list that was current when the
  // button was pressed.
  const chooseFiles = makeChooseFileHandler({ files, onFilePick, onFilePickError });
  // Shared by both buttons to keep them alike. An empty color and a radius of 0 count as not
  // given, so the button's own defaults apply.
  const buttonProps = {
    size: ButtonSize.Medium,
    fit,
    backgroundColor: buttonBackgroundColor || undefined,
    borderRadius: borderRadius || undefined,
  };
  return (
    <Box testID={testID} margin={[0, 0, 3, 0]} flex={{ gap: 16 }}>
      <Box>
        <Label disabled={disabled} testID={`${testID}_label`}>
          {label}
        </Label>
        <Text
          size={TextSize.size12}
          lineHeight={1.33333}
          variant={disabled ? TextVariant.Disabled : TextVariant.Secondary}
          aria-disabled={disabled}
          testID={`${testID}_description`}
        >
          {description}
        </Text>
      </Box>
      <Button
        {...buttonProps}
        type={buttonType}
        title={chooseFileTitle ?? lang('choose_file')}
        disabled={disabled || isUploading}
        onPress={() => void chooseFiles()}
        testID={`${testID}_btn-choose`}
      />
      {!disabled && files.length > 0 && (
        <>
          <FileList files={files} onUpdateList={onFilePick} testID={`${testID}_filelist`} />
          {onUpload && (
            <Button
              {...buttonProps}
              type={ButtonType.Primary}
              title={uploadTitle ?? lang('upload')}
              icon={hideUploadIcon ? undefined : IconName.Upload}
              loading={isUploading}
              onPress={onUpload}
              testID={`${testID}_btn-upload`}
            />
          )}
        </>
      )}
    </Box>
  );
}
