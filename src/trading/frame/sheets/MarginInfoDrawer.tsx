import { View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  Divider,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
} from '~/design-system';
import { openAddress } from '~/platform/opener';
import { useOutsidePages } from '../settings/useOutsidePages';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { useOpeningNotice } from '../../screen-kit/useOpeningNotice';
import { ExplainedTerm } from './ExplainedTerm';
import { SheetBody } from './SheetBody';

const paragraphs = [
  ['margin', 'margin_used_info_content'],
  ['free_margin', 'margin_available_info_content'],
  ['margin_closeout', 'margin_closeout_info_content'],
] as const;

/** What margin is, and what happens when there is too little. */
export function MarginInfoDrawer({ onModalClose }: SheetProps) {
  const { lang } = useLocale();
  const { marginCloseout } = useOutsidePages();
  const withNotice = useOpeningNotice();
  const learnMore = () => void withNotice(openAddress(marginCloseout));
  return (
    <SheetBody
      button={
        <>
          <Divider />
          <Button type={ButtonType.Secondary} size={ButtonSize.Large} title={lang('ok')} onPress={onModalClose} />
        </>
      }
    >
      <View>
        <Text role="heading" aria-level={2} size={TextSize.size14} weight={TextWeight.Bold}>
          {lang('margin_info_title')}
        </Text>
        <Text size={TextSize.size12}>{lang('margin_info_content')}</Text>
      </View>
      {paragraphs.map(([label, content]) => (
        <ExplainedTerm key={label} label={label}>
          {lang(content)}
          {label === 'margin_closeout' && (
            <>
              {' '}
              <Text size={TextSize.size12} variant={TextVariant.Info} role="link" onPress={learnMore}>
                {lang('learn_more')}
              </Text>
            </>
          )}
        </ExplainedTerm>
      ))}
    </SheetBody>
  );
}
