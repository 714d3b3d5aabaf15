/*
 * Shows the help page of the form, with a header for going back and one of two bodies below it.
 * The user's division decides which: divisions listed in `specificContentDivisions` get their own
 * descriptions, the others get the default text. The component keeps no state, so the parent
 * decides when the page is visible and changes that through `showInfo`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Icon, IconName, Text, TextAlign, TextSize, TextWeight, useTheme } from '~/design-system/hub';
import { useUserContext } from '../../shell/core/user/UserProvider';
import { hubMessages } from '../../translations';
import { Separator } from '../AccountHeaderSection';
import { AccountInformationContentSpecific } from './AccountInformationContentSpecific';
import { AccountInformationTypePerDivision, specificContentDivisions } from './accountsInformation';
import { InformationContentDefault } from './InformationContentDefault';

const back = hubMessages.action.back;
const { information } = hubMessages;

type Props = {
  /** Called when the user returns to the form. */
  showInfo: () => void;
  /**
   * Affects only the default content. Divisions with their own descriptions don't receive it.
   */
  isHedgingEnabled: boolean;
  /**
   * Adds side margins to the header and is passed on so that the body lines up with it.
   */
  isDrawer?: boolean;
};

/** Explains the account types and the form fields. */
export function InformationSection({ showInfo, isHedgingEnabled, isDrawer = false }: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const division = useUserContext()?.division.division_id;
  // Without a user the division is undefined, and the default content is shown.
  const isSpecific = division !== undefined && specificContentDivisions.includes(division);
  return (
    <>
      <View style={[styles.header, isDrawer && styles.inset]}>
        <Pressable role="button" hitSlop={12} onPress={showInfo} style={[styles.side, styles.back]}>
          <Icon name={IconName.ChevronLeft} size={15} color={colors.fontPrimary} />
          <Text size={TextSize.size14}>{lang(back)}</Text>
        </Pressable>
        <View style={styles.title}>
          <Text role="heading" aria-level={2} weight={TextWeight.Bold} align={TextAlign.Center}>
            {lang(information)}
          </Text>
        </View>
        <View style={styles.side} />
      </View>
      <Separator />
      {isSpecific ? (
        <AccountInformationContentSpecific
          accountInformationType={AccountInformationTypePerDivision.ACCOUNT_CREATION_INFORMATIONS}
          isDrawer={isDrawer}
        />
      ) : (
        <InformationContentDefault isHedgingEnabled={isHedgingEnabled} isDrawer={isDrawer} />
      )}
    </>
  );
}

/**
 * The two sides take one share each and the title takes two, so the title gets the middle half of
 * the width. The empty view on the right balances the back button; without it, the title would
 * move off centre.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: 2 * GridBasis },
  inset: { marginHorizontal: 2 * GridBasis },
  side: { flex: 1 },
  back: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 2 },
});
