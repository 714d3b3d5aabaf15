/*
 * Shows support contacts and guides as two groups of pressable rows. The options come from the
 * opener or, without those, from a query made here, and both groups are filtered from that one
 * list. A press turns the option into a URL and opens it, with the toast helper handling failure.
 */
import { StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  IconName,
  Illustration,
  IllustrationName,
  Text,
  TextSize,
  type MessageKey,
  TextVariant,
  TextWeight,
  useLocale,
} from '~/design-system';
import { openUrl } from '~/platform/opener';
import { SettingsItem } from '../../components/settings/SettingsItem';
import { useUserExtendedQuery } from '../../data/account/useUserExtendedQuery';
import { useLoader } from '../../data/loader/loaders';
import { type ContactOption, type ContactOptionsType, useContactUsQuery } from '../../data/support/useContactUsQuery';
import { LoadFailedBanner } from '../../screen-kit/navigation/LoadFailedBanner';
import { useLinkErrorToast } from '../../screen-kit/useLinkErrorToast';
import { getContactUrl } from '../../screen-kit/getContactUrl';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { SheetBody } from './SheetBody';

/**
 * Partial, because a type may lack an icon; its row then gets undefined.
 */
const icons: Partial<Record<ContactOptionsType, IconName>> = {
  Email: IconName.Email,
  Phone: IconName.Phone,
  Url: IconName.Popout,
};

type Props = SheetProps & {
  /** If omitted, the sheet loads the contact options itself. */
  options?: readonly ContactOption[];
};

/** Sheet with contact options for customer support and links to guides. */
export function ContactModalDrawer({ options: initialOptions, onModalClose }: Props) {
  const { lang } = useLocale();
  const withErrorToast = useLinkErrorToast();
  const { data: user } = useUserExtendedQuery();
  // An empty array counts as given: it is truthy, so the query stays disabled.
  const { data, isLoading, isError, refetch } = useContactUsQuery({ enabled: !initialOptions });
  // The empty array covers loading and failure, so that the rows can be built in any state.
  const options = initialOptions ?? data ?? [];
  useLoader(isLoading);

  // The division is undefined until the user query has loaded, so getContactUrl must accept that.
  const open = (option: ContactOption) => withErrorToast(openUrl(getContactUrl(option, user?.division) ?? ''));
  // Filtering comes first, so index counts within the section, and only guides after the first get
  // a divider. Orders 3, 1, 2 are shown as 1, 2, 3. Two options of a section that share both order
  // and value would have the same React key.
  const renderRows = (section: ContactOption['section']) =>
    options
      .filter((option) => option.section === section)
      .toSorted((a, b) => a.order - b.order)
      .map((option, index) => (
        <SettingsItem
          key={`${option.order} ${option.value}`}
          title={option.title ? lang(option.title as MessageKey) : option.value}
          subtitle={option.subtitle && lang(option.subtitle as MessageKey)}
          icon={icons[option.type]}
          divider={section === 'Guides' && index > 0}
          onPress={() => void open(option)}
        />
      ));
  // Used for both groups, whose headings appear even while there are no rows.
  const renderHeading = (id: MessageKey) => (
    <Text role="heading" aria-level={2} size={TextSize.size16} weight={TextWeight.Bold} variant={TextVariant.Tertiary}>
      {lang(id)}
    </Text>
  );
  // The banner needs an error and an empty list, so a failed refetch doesn't put it above options
  // that are already there.
  return (
    <SheetBody
      button={
        <Button type={ButtonType.Primary} size={ButtonSize.Medium} title={lang('close')} onPress={onModalClose} />
      }
    >
      <View style={styles.illustration}>
        <Illustration name={IllustrationName.Headphones} width={150} height={150} />
      </View>
      {renderHeading('contact_us_header_top')}
      {options.length === 0 && isError && <LoadFailedBanner onRetry={() => void refetch()} />}
      <View style={styles.rows}>{renderRows('ContactOptions')}</View>
      {renderHeading('contact_us_header_bottom')}
      <View style={styles.rows}>{renderRows('Guides')}</View>
    </SheetBody>
  );
}

/**
 * Hiding the overflow clips the rows to the rounded corners.
 */
const styles = StyleSheet.create({
  illustration: { alignItems: 'center' },
  rows: { borderRadius: 4, overflow: 'hidden' },
});
