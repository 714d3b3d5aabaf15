import { Pressable, StyleSheet, View } from 'react-native';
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
  TextTransform,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding-ui-kit';
import { Bone, getLabel, useResponsive, useSupportCode } from '~/page-kit';
import { browser } from '~/platform/browser';
import { kitMessages } from '../kitMessages';

const customerServiceMessages = kitMessages.customerService;

type GenerateSupportCode = () => Promise<{ ok: boolean; code?: string }>;

type Props = {
  /** Only needed if the surrounding page doesn't show a title. */
  title?: string;
  onClose?: () => void;
  liveChatUrl: string;
  user: { division_id?: number };
  phones?: readonly string[];
  faxes?: readonly string[];
  generateSupportCode: GenerateSupportCode;
};

export function CustomerService({
  title,
  onClose,
  liveChatUrl,
  user,
  phones = [],
  faxes = [],
  generateSupportCode,
}: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const hours = getLabel(customerServiceMessages.info, 'info', user.division_id) ?? customerServiceMessages.info.info;
  return (
    <View>
      <View style={styles.header}>
        {!!title && (
          <Text role="heading" aria-level={2} size={TextSize.size14} weight={TextWeight.Medium} style={styles.title}>
            {title}
          </Text>
        )}
        {onClose && (
          <Button
            type={ButtonType.Transparent}
            size={ButtonSize.Small}
            icon={IconName.Close}
            iconSize={18}
            iconColor={Color.greyBlue500}
            onPress={onClose}
          />
        )}
      </View>
      <Text size={TextSize.size14} variant={TextVariant.Secondary} style={styles.hours}>
        {lang(hours)}
      </Text>
      {phones.length > 0 && <CustomerServiceContactInfo name={lang(kitMessages.phone)} options={phones} />}
      {phones.length > 0 && faxes.length > 0 && (
        <View style={[styles.separator, { backgroundColor: colors.borderSecondary }]} />
      )}
      {faxes.length > 0 && <CustomerServiceContactInfo name={lang(kitMessages.fax)} options={faxes} />}
      <SupportCode generateSupportCode={generateSupportCode} />
      <View style={styles.chat}>
        <Button
          type={ButtonType.Primary}
          size={ButtonSize.Small}
          title={lang(customerServiceMessages.startChat)}
          onPress={() => browser.openWindow(liveChatUrl, lang(customerServiceMessages.torvekLiveChat))}
        />
      </View>
    </View>
  );
}

export function CustomerServiceContactInfo({ name, options }: { name: string; options: readonly string[] }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.contact, { backgroundColor: colors.backgroundTertiary }]}>
      <View style={styles.half}>
        <Text size={TextSize.size12} weight={TextWeight.Medium} variant={TextVariant.Secondary}>
          {name}
        </Text>
      </View>
      <View style={styles.half}>
        {options.map((option) => (
          <Text key={option} size={TextSize.size12} style={styles.entry}>
            {option}
          </Text>
        ))}
      </View>
    </View>
  );
}

/** Code that identifies the user to customer service. Requested on press. */
export function SupportCode({ generateSupportCode }: { generateSupportCode: GenerateSupportCode }) {
  const { lang } = useLocale();
  const { isMediumOrLess } = useResponsive();
  const support = useSupportCode(async () => {
    const { ok, code } = await generateSupportCode();
    return ok ? { code } : undefined;
  });
  const isIdle = support.phase === 'idle';
  return (
    <View style={styles.support}>
      <View style={styles.half}>
        <Text size={TextSize.size12} weight={TextWeight.Medium}>
          {lang(customerServiceMessages.supportCode)}
        </Text>
      </View>
      <View style={isMediumOrLess ? styles.valueColumn : styles.valueRow}>
        {support.phase === 'loading' && <Bone width={48} />}
        {support.phase === 'shown' && <Text style={styles.code}>{support.code}</Text>}
        {support.phase === 'failed' && <Text style={styles.code}>{lang(kitMessages.error.error)}</Text>}
        {support.phase !== 'loading' && (
          <Pressable role="button" hitSlop={14} onPress={support.load}>
            <Text size={TextSize.size12} variant={TextVariant.Info} transform={TextTransform.Uppercase}>
              {lang(isIdle ? customerServiceMessages.getCode : customerServiceMessages.refreshCode)}
            </Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', justifyContent: 'flex-end' },
  title: { flex: 1, alignSelf: 'center', marginBottom: GridBasis },
  hours: { marginBottom: 2 * GridBasis },
  contact: { flexDirection: 'row', padding: GridBasis },
  half: { width: '50%' },
  entry: { marginBottom: 8 },
  separator: { height: 1 },
  support: { flexDirection: 'row', alignItems: 'center', marginTop: 16, paddingHorizontal: GridBasis },
  valueRow: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  valueColumn: { height: 40, alignItems: 'center', justifyContent: 'space-around' },
  code: { marginRight: 16 },
  chat: { width: '48%', marginTop: 2 * GridBasis },
});
