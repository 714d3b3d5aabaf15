import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '~/platform/LiveRegion';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextAlign, TextSize, TextTransform, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { MessageType } from '../../foundations/trading/enumerations';
import { SpinnerSize } from '../spinner/enumerations';
import { Spinner } from '../spinner/Spinner';

type Props = {
  /** Displayed if the status is `Success`. */
  code?: string | number;
  status: MessageType;
  /** Called to request the code again. */
  onRefreshPress: () => void;
  buttonType?: ButtonType;
  /** Minimum height of the code area, in pixels. Defaults to the remaining space. */
  statusHeight?: number;
};

/** Code that identifies a caller to customer service. The parent component fetches it. */
export function SupportCode({ code, status, onRefreshPress, buttonType = ButtonType.Tertiary, statusHeight }: Props) {
  const { lang } = useLocale();
  const announcements: Partial<Record<MessageType, string>> = {
    [MessageType.Error]: lang('support_code_error'),
    [MessageType.Success]: String(code),
  };
  return (
    <View style={styles.column}>
      <Text
        role="heading"
        aria-level={2}
        size={TextSize.size16}
        weight={TextWeight.Bold}
        transform={TextTransform.Capitalize}
      >
        {lang('support_code_title')}
      </Text>
      <Text size={TextSize.size16}>{lang('support_code_info')}</Text>
      <LiveRegion
        message={announcements[status]}
        style={[styles.status, statusHeight ? { minHeight: statusHeight } : styles.filling]}
      >
        {status === MessageType.Loading && <Spinner size={SpinnerSize.Large} />}
        {status === MessageType.Error && (
          <Text size={TextSize.size16} variant={TextVariant.Error}>
            {lang('support_code_error')}
          </Text>
        )}
        {status === MessageType.Success && (
          <Text
            size={TextSize.size32}
            weight={TextWeight.Bold}
            align={TextAlign.Center}
            letterSpacing={16}
            // With a larger font, the code would wrap.
            maxFontSizeMultiplier={1.3}
            selectable
            style={styles.code}
          >
            {code}
          </Text>
        )}
      </LiveRegion>
      <Button
        title={lang('support_code_refresh')}
        size={ButtonSize.Medium}
        type={buttonType}
        disabled={status === MessageType.Loading}
        onPress={onRefreshPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, gap: GridBasis, padding: 2 * GridBasis, paddingBottom: GridBasis },
  // Compensates for the letter spacing after the last digit.
  code: { paddingLeft: 16 },
  status: { justifyContent: 'center' },
  filling: { flex: 1 },
});
