/*
 * Shows a centred title and one block of text above a button that calls onModalClose.
 */
import {
  Button,
  ButtonSize,
  ButtonType,
  Divider,
  Text,
  TextAlign,
  TextSize,
  TextWeight,
  useLocale,
} from '~/design-system';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { SheetBody } from './SheetBody';

/** Sheet that explains the margin required for an order. */
export function MarginRequiredInfoDrawer({ onModalClose }: SheetProps) {
  const { lang } = useLocale();
  // The message can contain a backslash and an n as two ordinary characters. Replacing each such
  // pair with a real line break keeps them from being displayed literally.
  return (
    <SheetBody
      button={
        <Button
          type={ButtonType.Secondary}
          size={ButtonSize.Large}
          title={lang('whatis_confirm_button')}
          onPress={onModalClose}
        />
      }
    >
      <Text role="heading" aria-level={2} size={TextSize.size16} weight={TextWeight.Bold} align={TextAlign.Center}>
        {lang('margin_required_info_title')}
      </Text>
      <Divider />
      <Text size={TextSize.size14}>{lang('margin_required_info_content').replaceAll('\\n', '\n')}</Text>
    </SheetBody>
  );
}
