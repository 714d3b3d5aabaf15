import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import {
  GridBasis,
  Illustration,
  IllustrationName,
  Text,
  TextAlign,
  TextDecorator,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
} from '~/design-system';
import { type HomeTabNavigation } from '../../screen-kit/navigation/routes';

/** Tab content for disabled accounts, with a link to customer support. */
export function Disabled() {
  const { lang } = useLocale();
  const navigation = useNavigation<HomeTabNavigation>();
  return (
    <View style={styles.content}>
      <Illustration name={IllustrationName.Headphones} width={150} height={150} />
      <Text role="heading" aria-level={2} size={TextSize.size18} weight={TextWeight.Bold} align={TextAlign.Center}>
        {lang('account_disabled')}
      </Text>
      <Text size={TextSize.size14} variant={TextVariant.Secondary} align={TextAlign.Center}>
        {`${lang('please')} `}
        <Text
          role="link"
          size={TextSize.size14}
          variant={TextVariant.Secondary}
          decorator={TextDecorator.Underline}
          onPress={() => navigation.navigate('Settings', { shouldOpenContactUs: true })}
        >
          {lang('contact_care_desk')}
        </Text>
        {` ${lang('for_more_information')}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2 * GridBasis, padding: 4 * GridBasis },
});
