import { StyleSheet, View } from 'react-native';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { IconName } from '../../foundations/icons/IconName';
import { TextSize, TextTransform, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { type BaseModalProps } from './BaseModal';
import { ModalHeader } from './ModalHeader';

type HeaderProps = Pick<
  BaseModalProps,
  'showCloseButton' | 'onBack' | 'onInfo' | 'header' | 'title' | 'description' | 'titleAlign'
> & { close: () => void };

/** Modal header with a row of controls above the title. */
export function Header({
  showCloseButton = true,
  onBack,
  onInfo,
  header,
  title,
  description,
  titleAlign,
  close,
}: HeaderProps) {
  const { colors } = useTheme();
  const hasTitle = !!title || !!description;
  return (
    <View style={hasTitle && [styles.titled, { borderBottomColor: colors.borderSecondary }]}>
      <View style={styles.controls}>
        {header || ((onBack || onInfo) && <ModalHeader onBack={onBack} onInfo={onInfo} />)}
        {showCloseButton && (
          <Button type={ButtonType.Transparent} size={ButtonSize.Small} icon={IconName.Close} onPress={close} />
        )}
      </View>
      {hasTitle && (
        <View style={styles.title}>
          {!!description && (
            <Text
              size={TextSize.size12}
              lineHeight={16 / 12}
              weight={TextWeight.Light}
              transform={TextTransform.Uppercase}
              variant={TextVariant.Secondary}
              align={titleAlign}
            >
              {description}
            </Text>
          )}
          {!!title && (
            <Text
              role="heading"
              aria-level={2}
              size={TextSize.size18}
              lineHeight={26 / 18}
              weight={TextWeight.SemiBold}
              align={titleAlign}
            >
              {title}
            </Text>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  titled: { borderBottomWidth: 1 },
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4, margin: GridBasis },
  title: { gap: 4, marginHorizontal: 2 * GridBasis, marginBottom: 2 * GridBasis },
});
