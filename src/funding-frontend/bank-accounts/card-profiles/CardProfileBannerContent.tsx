/*
 * Builds the content of a banner from its type. The manager looks up the type in
 * `contentTypeConfiguration`, picks the wording for the feature, fills in placeholders and hands
 * the finished texts to `CardProfileBannerContent`, which lays them out beside a close button.
 * That button works through the shared banner state: it dispatches a removal with the banner's ID.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  Color,
  GridBasis,
  IconName,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
} from '~/design-system/funding';
import { BannerActionType, TextArea, useBannerDispatch } from '~/page-kit';
import { CAREDESK } from '../../core/settings/constants';
import { type FundingMessage } from '../../translations';
import { FeatureType } from '../records/featureTypes';
import { type CardProfileBannerContentType, contentTypeConfiguration } from './bannerCatalogue';

/** Values for the placeholders in one of the banner's messages. Ignored if the banner doesn't use that message. */
export type MessageParameters = { message: FundingMessage; parameters: readonly [Readonly<Record<string, string>>?] };

type Props = {
  bannerContentType: CardProfileBannerContentType;
  messagesParameters?: readonly MessageParameters[];
  /** Overrides the banner's default link. */
  externalContentFooter?: ReactNode;
  featureType?: FeatureType;
};

/** Content of a banner about cards or bank accounts. */
export function CardProfileBannerContentManager({
  bannerContentType,
  messagesParameters = [],
  externalContentFooter,
  featureType = FeatureType.Deposit,
}: Props) {
  const { lang } = useLocale();
  const { bannerId, messagesByFeature, contentFooterByFeature } = contentTypeConfiguration[bannerContentType];
  // A feature without its own wording uses the one for deposits, so each catalogue entry needs a
  // `deposit` variant.
  const { headerMessage, messages } = messagesByFeature[featureType] ?? messagesByFeature.deposit;
  const format = (text: FundingMessage) => {
    // Values are matched by message ID, and the first match wins. Without a match this is
    // undefined, and spreading it below adds nothing.
    const values = messagesParameters.find(({ message }) => message.id === text.id)?.parameters[0];
    // The caller's values come last, so they can replace the default `emailSupport`.
    return lang(text, { emailSupport: CAREDESK, ...values });
  };
  // The footer is the first that isn't null or undefined: the caller's, the feature's, the one for
  // deposits. Passing null therefore doesn't remove the default link.
  return (
    <CardProfileBannerContent
      bannerId={bannerId}
      headerMessage={format(headerMessage)}
      messages={messages?.map(format)}
      contentFooter={externalContentFooter ?? contentFooterByFeature?.[featureType] ?? contentFooterByFeature?.deposit}
    />
  );
}

type ContentProps = {
  bannerId: string;
  headerMessage?: ReactNode;
  messages?: readonly ReactNode[];
  contentFooter?: ReactNode;
};

/**
 * Leaves out the header if it is undefined and the text area if there are no messages; the close
 * button stays.
 */
export function CardProfileBannerContent({ bannerId, headerMessage, messages, contentFooter }: ContentProps) {
  const dispatch = useBannerDispatch();
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        {headerMessage !== undefined && (
          <Text
            testID="header"
            size={TextSize.size14}
            weight={TextWeight.Medium}
            variant={TextVariant.Light}
            style={styles.header}
          >
            {headerMessage}
          </Text>
        )}
        {!!messages?.length && (
          <TextArea testID="message" textStyle={{ size: TextSize.size12, variant: TextVariant.Light }}>
            {messages}
          </TextArea>
        )}
        {contentFooter}
      </View>
      <Button
        type={ButtonType.Tertiary}
        size={ButtonSize.Small}
        icon={IconName.Close}
        iconColor={Color.white}
        onPress={() => dispatch({ type: BannerActionType.REMOVE_BANNER, payload: bannerId })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  texts: { flex: 1, paddingBottom: GridBasis },
  header: { maxWidth: 420, marginBottom: 0.5 * GridBasis },
});
