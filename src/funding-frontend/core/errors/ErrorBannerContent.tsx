/*
 * Renders the texts of an error banner next to a close button and has the same texts announced on
 * iOS when the banner appears. The close button dispatches the removal of the current banner, so
 * it needs a banner dispatcher above it in the tree.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  IconName,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
} from '~/design-system/funding';
import { BannerActionType, TextArea, useBannerDispatch } from '~/page-kit';
import { announceOnIos } from '~/platform/announceOnIos';

type Props = { messages: ReactNode[]; headerMessage?: string; slotBottom?: ReactNode };

/** Content of an error banner, with a button that closes the banner. */
export function ErrorBannerContent({ messages, headerMessage, slotBottom }: Props) {
  const dispatch = useBannerDispatch();
  // A message may itself be an array of text and elements, so one level is flattened before the
  // strings are picked out. For example, `[['[2009] ', 'Limit reached. ', <ErrorLink />]]` yields
  // the two strings, and the link is left out of the announcement.
  const announceError = useEffectEvent(() => {
    const spokenParts = [headerMessage, ...messages.flat()].filter((part) => typeof part === 'string');
    announceOnIos(spokenParts.join(' '));
  });
  // The empty dependency list limits the announcement to the mount, so later prop changes are not
  // read out.
  useEffect(() => announceError(), []);
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        {!!headerMessage && (
          <Text size={TextSize.size14} weight={TextWeight.Medium} variant={TextVariant.Light}>
            {headerMessage}
          </Text>
        )}
        <TextArea oneLine textStyle={{ size: TextSize.size12, variant: TextVariant.Light }}>
          {messages}
        </TextArea>
        {slotBottom}
      </View>
      <View style={styles.close}>
        <Button
          type={ButtonType.Tertiary}
          size={ButtonSize.Small}
          icon={IconName.Close}
          onPress={() => dispatch({ type: BannerActionType.REMOVE_CURRENT_BANNER })}
        />
      </View>
    </View>
  );
}

export const getErrorBanner = (messages: ReactNode[]) => <ErrorBannerContent messages={messages} />;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  texts: { flex: 12, gap: GridBasis / 2, paddingBottom: 1.5 * GridBasis },
  close: { flex: 1, alignItems: 'flex-end', minWidth: 4 * GridBasis },
});
