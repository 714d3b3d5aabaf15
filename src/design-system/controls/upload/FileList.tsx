/*
 * Shows the attached files as rows, each with its name, its error texts and either a spinner or a
 * remove button. The list holds no state of its own: removing a row passes a shortened copy to
 * `onUpdateList`, and the row disappears once the parent passes that copy back as `files`.
 */
import { StyleSheet, View } from 'react-native';
import { Spinner } from '../../display/spinner/Spinner';
import { SpinnerSize } from '../../display/spinner/enumerations';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { useLocale } from '../../foundations/locale/useLocale';
import { shieldAgainstDoubleTap } from '../../foundations/root/useShield';
import { TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { Button } from '../button/Button';
import { ButtonSize, ButtonType } from '../button/enumerations';
import { type UploadFileEntry } from './UploadFileEntry';

export interface FileListProps {
  files: readonly UploadFileEntry[];
  onUpdateList: (files: UploadFileEntry[]) => void;
  testID: string;
}

/**
 * Rows are removed by position, not by name, so only one of two equal files goes. With a, b, a and
 * a press on the last row, the callback gets a, b. The index is also part of the key, so the rows
 * after a removed one are mounted anew.
 */
export function FileList({ files, onUpdateList, testID }: FileListProps) {
  return (
    <View testID={testID} style={styles.list}>
      {files.map((entry, index) => (
        <FileListItem
          // The same file can be selected twice, so the name alone isn't unique.
          key={`${index} ${entry.file.name}`}
          entry={entry}
          onClosePress={() => onUpdateList(files.filter((_, otherIndex) => otherIndex !== index))}
          testID={`${testID}_item`}
        />
      ))}
    </View>
  );
}

interface FileListItemProps {
  entry: UploadFileEntry;
  onClosePress: () => void;
  testID: string;
}

/**
 * A loading entry can't be removed, because the spinner takes the place of the button. It also
 * hides the error icon, while the error texts stay visible.
 */
function FileListItem({ entry, onClosePress, testID }: FileListItemProps) {
  const { colors } = useTheme();
  const { lang } = useLocale();
  // Each error text is also its React key, so the texts of one entry have to be distinct.
  const { file, errors = [], isLoading = false } = entry;
  return (
    <View testID={testID} style={[styles.row, { backgroundColor: colors.fieldPrimary }]}>
      <View style={styles.texts}>
        <Text size={TextSize.size13} lineHeight={1.46154}>
          {file.name}
        </Text>
        {errors.map((error) => (
          <Text key={error} size={TextSize.size11} lineHeight={1.36364} variant={TextVariant.Error}>
            {error}
          </Text>
        ))}
      </View>
      {isLoading ? (
        <View style={styles.spinner}>
          <Spinner size={SpinnerSize.XSmall} />
        </View>
      ) : (
        <>
          {errors.length > 0 && <Icon name={IconName.Error} color={colors.interactiveError} />}
          <Button
            type={ButtonType.Transparent}
            size={ButtonSize.Small}
            icon={IconName.Close}
            fit
            aria-label={`${lang('icon_remove')}: ${file.name}`}
            onPress={() => {
              // The rows below move up after a removal, so a second tap could otherwise hit the
              // next file's button.
              shieldAgainstDoubleTap();
              onClosePress();
            }}
          />
        </>
      )}
    </View>
  );
}

/**
 * `texts` takes the width left over by the controls, so a long name wraps instead of pushing them
 * out of the row.
 */
const styles = StyleSheet.create({
  list: { gap: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 4,
    paddingVertical: GridBasis,
    paddingRight: GridBasis / 2,
    paddingLeft: 1.5 * GridBasis,
  },
  texts: { flex: 1, gap: 4 },
  spinner: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
});
