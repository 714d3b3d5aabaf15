import { type Ref, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Spinner,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding';
import { useResponsive } from '~/page-kit';
import { type PickedFile, pickFiles } from '~/platform/files';
import { moveFocus } from '~/platform/focus';
import { LiveRegion } from '~/platform/LiveRegion';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { commonMessages } from '../../core/locales/commonMessages';
import { CAREDESK } from '../../core/settings/constants';
import { fileNameToDisplay } from './documentValidation';
import { uploadMessages } from './uploadMessages';

type ChosenFileProps = {
  file?: PickedFile;
  validationMessage?: string;
  uploading: boolean;
  removeFile: () => void;
};
export type UploadFileProps = ChosenFileProps & {
  title?: string;
  footerMessage?: string;
  onFileSelect: (file: PickedFile) => void;
};

/** Framed upload field for a single document. */
export function UploadFile({ title, footerMessage, onFileSelect, ...chosen }: UploadFileProps) {
  const { colors } = useTheme();
  const { chooser, removeFile } = useRemoveFile(chosen);
  return (
    <View style={styles.widget}>
      <Title>{title}</Title>
      <View style={[styles.box, { borderColor: colors.borderPrimary, backgroundColor: colors.fieldPrimary }]}>
        <View style={styles.centred}>
          <ChooseFile ref={chooser} onFileSelect={onFileSelect} disabled={chosen.uploading} />
        </View>
        <ChosenFile {...chosen} removeFile={removeFile} />
      </View>
      <UploadNote>{footerMessage}</UploadNote>
    </View>
  );
}

/** Like `UploadFile`, but without a frame, for use in a form. */
export function UploadFileNoBackground({ title, footerMessage, onFileSelect, ...chosen }: UploadFileProps) {
  const { chooser, removeFile } = useRemoveFile(chosen);
  return (
    <View style={styles.widget}>
      <Title>{title}</Title>
      <UploadNote>{footerMessage}</UploadNote>
      <View style={styles.atStart}>
        <ChooseFile ref={chooser} onFileSelect={onFileSelect} disabled={chosen.uploading} />
      </View>
      <ChosenFile {...chosen} removeFile={removeFile} />
    </View>
  );
}

/**
 * Returns a function that removes the file, and a ref for the button that selects a file. The function moves focus to
 * that button, because the remove button disappears together with the file.
 */
function useRemoveFile({ removeFile }: Pick<ChosenFileProps, 'removeFile'>) {
  const chooser = useRef<View>(null);
  return {
    chooser,
    removeFile: () => {
      removeFile();
      moveFocus(chooser);
    },
  };
}

const Title = ({ children }: { children?: string }) =>
  !!children && (
    <Text size={TextSize.size14} weight={TextWeight.Medium}>
      {children}
    </Text>
  );

const UploadNote = ({ children }: { children?: string }) =>
  !!children && (
    <Text size={TextSize.size10} variant={TextVariant.Secondary}>
      {children}
    </Text>
  );

type ChooseFileProps = { onFileSelect: (file: PickedFile) => void; disabled?: boolean; ref?: Ref<View> };

export function ChooseFile({ onFileSelect, disabled = false, ref }: ChooseFileProps) {
  const { lang } = useLocale();
  const { displayErrorMessage } = useErrorHandling();
  const choose = async () => {
    try {
      const [file] = await pickFiles();
      if (file) onFileSelect(file);
    } catch {
      displayErrorMessage(lang(commonMessages.generalError, { emailSupport: CAREDESK }));
    }
  };
  return (
    <View style={styles.choose}>
      <Button
        ref={ref}
        type={ButtonType.Secondary}
        size={ButtonSize.Medium}
        title={lang(uploadMessages.chooseFile)}
        stretch={false}
        disabled={disabled}
        onPress={() => void choose()}
        testID="uploadFile"
      />
    </View>
  );
}

export function ChosenFile({ file, validationMessage, uploading, removeFile }: ChosenFileProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { isSmallOrLess } = useResponsive();
  if (!file) return null;
  const state = validationMessage
    ? { name: IconName.Error, size: 20, color: colors.interactiveError }
    : { name: IconName.RadioActive, size: 22, color: colors.interactiveSuccess };
  return (
    <LiveRegion message={validationMessage ?? file.name}>
      <View style={styles.file}>
        <Icon name={IconName.AccountStatement} size={IconSize.Medium} color={colors.iconPrimary} />
        <Text size={TextSize.size11} style={styles.name}>
          {fileNameToDisplay(file.name, isSmallOrLess)}
        </Text>
        {uploading ? (
          <Spinner />
        ) : (
          <>
            <Icon {...state} />
            <Button
              type={ButtonType.Transparent}
              size={ButtonSize.Small}
              icon={IconName.Close}
              aria-label={`${lang(commonMessages.delete)}: ${file.name}`}
              onPress={removeFile}
              testID="removeFile"
            />
          </>
        )}
      </View>
      {!!validationMessage && (
        <Text size={TextSize.size12} variant={TextVariant.Error} weight={TextWeight.Medium}>
          {validationMessage}
        </Text>
      )}
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  widget: { width: '100%', maxWidth: 568, gap: GridBasis },
  box: {
    gap: GridBasis,
    padding: 2 * GridBasis,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 4,
  },
  centred: { alignItems: 'center' },
  atStart: { alignItems: 'flex-start' },
  choose: { minWidth: 120 },
  file: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
  name: { flexShrink: 1 },
});
