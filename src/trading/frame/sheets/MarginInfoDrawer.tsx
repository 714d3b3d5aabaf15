/*
 * Explains margin with an introduction and a list of terms, the last of which ends in a link to a
 * web page. The texts come from message keys, while the link comes from useExternalPages and so
 * follows the current environment.
 */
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
import { openUrl } from '~/platform/opener';
import { useExternalPages } from '../settings/useExternalPages';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { useLinkErrorToast } from '../../screen-kit/useLinkErrorToast';
import { ExplainedTerm } from './ExplainedTerm';
import { SheetBody } from './SheetBody';

/**
 * The key margin_closeout decides below which term gets the link. Because of the const assertion,
 * renaming it only here makes that comparison a type error.
 */
const explainedTerms = [
  ['margin', 'margin_used_info_content'],
  ['free_margin', 'margin_available_info_content'],
  ['margin_closeout', 'margin_closeout_info_content'],
] as const;

/** Sheet that explains margin and margin closeout. */
export function MarginInfoDrawer({ onModalClose }: SheetProps) {
  const { lang } = useLocale();
  const { marginCloseout } = useExternalPages();
  const withErrorToast = useLinkErrorToast();
  // The sheet stays open, since nothing here calls onModalClose. The helper receives the promise
  // itself, so it can react if opening fails.
  const learnMore = () => void withErrorToast(openUrl(marginCloseout));
  // JSX drops the line break before the link, so the explicit space keeps it apart from the
  // sentence. The link is nested in the Text of ExplainedTerm and therefore flows with it.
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
      {explainedTerms.map(([label, content]) => (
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
