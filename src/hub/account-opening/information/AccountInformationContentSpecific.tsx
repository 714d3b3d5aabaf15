/*
 * Renders the blocks of text that `getDivisionAccountsInformation` selects by information type,
 * division and division configuration. Each block can have a title, pairs of header and
 * description, and closing notes. Headers, descriptions and notes are messages that are translated
 * here, while the title is already a string and is only put in capitals.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system/hub';
import { useResponsive } from '~/page-kit';
import { useDivisionConfigContext } from '../../shell/core/division/DivisionConfigProvider';
import { useUserContext } from '../../shell/core/user/UserProvider';
import { type AccountInformationTypePerDivision, getDivisionAccountsInformation } from './accountsInformation';

type Props = { accountInformationType: AccountInformationTypePerDivision; isDrawer?: boolean };

/** Platform descriptions for divisions that have their own. The others use `InformationContentDefault`. */
export function AccountInformationContentSpecific({ accountInformationType, isDrawer = false }: Props) {
  const { lang } = useLocale();
  // On very small screens the row style is left out, so each description goes below its header
  // instead of beside it.
  const { isXSmall } = useResponsive();
  // Undefined if there is no user, in which case the lookup below runs without a division.
  const division = useUserContext()?.division.division_id;
  // The empty object stands in for a configuration that isn't available. The result can be
  // undefined too, and then only the empty container is rendered.
  const blocks = getDivisionAccountsInformation(accountInformationType, division, useDivisionConfigContext() ?? {});
  return (
    <View style={[styles.blocks, isDrawer && styles.inset]}>
      {blocks?.map(({ title, content, additionalInformation }, index) => (
        // The blocks have no IDs, so their index is the key.
        <View key={index} style={styles.block}>
          {title && (
            <Text size={TextSize.size12} weight={TextWeight.Light} variant={TextVariant.Secondary}>
              {title.toUpperCase()}
            </Text>
          )}
          {content.map(({ header, description }) => (
            <View key={header.id} style={isXSmall ? undefined : styles.row}>
              <Text size={TextSize.size13} weight={TextWeight.SemiBold}>
                {lang(header)}
              </Text>
              <Text size={TextSize.size13} variant={TextVariant.Secondary} style={styles.description}>
                {lang(description)}
              </Text>
            </View>
          ))}
          {additionalInformation?.map((note) => (
            <Text key={note.id} size={TextSize.size12} weight={TextWeight.SemiBold}>
              {lang(note)}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * `flexShrink` lets a long description wrap within the row instead of running past its edge. The
 * inset applies only in a drawer.
 */
const styles = StyleSheet.create({
  blocks: { gap: 2 * GridBasis },
  inset: { marginHorizontal: 2 * GridBasis },
  block: { gap: GridBasis / 2 },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: GridBasis / 2 },
  description: { flexShrink: 1 },
});
