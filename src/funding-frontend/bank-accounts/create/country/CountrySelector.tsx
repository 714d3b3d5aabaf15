/*
 * Shows a searchable list of countries with localized names. The select works with country codes
 * only, so the chosen code is mapped back to its `Country` before `onSelect` is called. The choice
 * itself lives with the caller and returns as `selectedCountry`. A skeleton stands in until the
 * caller has finished loading and the names are available.
 */
import { type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Icon, IconName, IconSize, Text, TextSize, TextVariant, useTheme } from '~/design-system/funding';
import { SearchableSelect, SelectHeaderSize, SelectSkeleton } from '~/page-kit';
import { commonMessages } from '../../../core/locales/commonMessages';
import { type Country } from '../../records/bankAccount';
import { createBankAccountMessages } from '../createBankAccountMessages';
import { getCountryOptions, getOptions } from './getCountryOptions';
import { useCountryNames } from './useCountryNames';

type Props = {
  countries?: readonly Country[];
  /**
   * Covers the caller's data only. The skeleton also stays while the country names are missing.
   */
  loading?: boolean;
  selectedCountry?: Country;
  onSelect: (country: Country) => void;
  disabled?: boolean;
  /** Rendered above the field. */
  titleComponent?: ReactNode;
};

export function CountrySelector({
  countries = [],
  loading = false,
  selectedCountry,
  onSelect,
  disabled = false,
  titleComponent,
}: Props) {
  const { lang, locale } = useLocale();
  const { colors } = useTheme();
  const names = useCountryNames();
  // The empty object lets this run before the names have arrived. The select doesn't show these
  // options, because the skeleton is rendered until then.
  const options = getCountryOptions(countries, names ?? {}, locale);
  // Taken from the options and not from `selectedCountry`, because the options hold the localized
  // label. A country that isn't among them is shown as no choice.
  const chosen = options.find(({ value }) => value === selectedCountry?.cc2);
  const title = lang(commonMessages.selectCountry);

  // Draws the field that opens the list. With a choice, a small caption sits above the country's
  // name; without one, the title serves as a placeholder.
  const header = (isOpen: boolean) => (
    <View
      testID="countrySelector"
      style={[
        styles.header,
        { borderColor: colors.borderSecondary, backgroundColor: disabled ? colors.fieldDisabled : colors.fieldPrimary },
      ]}
    >
      <View style={styles.texts}>
        {chosen ? (
          <>
            <Text size={TextSize.size10} variant={TextVariant.Secondary}>
              {lang(commonMessages.countryTitle)}
            </Text>
            <Text size={TextSize.size12} numberOfLines={1}>
              {chosen.label}
            </Text>
          </>
        ) : (
          <Text size={TextSize.size14} variant={TextVariant.Secondary}>
            {title}
          </Text>
        )}
      </View>
      <Icon
        name={isOpen ? IconName.ChevronUp : IconName.ChevronDown}
        size={IconSize.Medium}
        color={disabled ? colors.fontDisabled : colors.fontPrimary}
      />
    </View>
  );

  // The codes come from options built from the same `countries`, so the lookup normally succeeds.
  // An unknown code is ignored.
  const choose = (code: string) => {
    const country = countries.find(({ cc2 }) => cc2 === code);
    if (country) onSelect(country);
  };
  // The label for screen readers follows the visible field: the caption once a country is chosen,
  // the title before that.
  return (
    <View style={styles.selector}>
      {titleComponent}
      {loading || !names ? (
        <SelectSkeleton />
      ) : (
        <SearchableSelect
          size={SelectHeaderSize.Large}
          disabled={disabled}
          aria-label={chosen ? lang(commonMessages.countryTitle) : title}
          title={title}
          searchLabel={lang(createBankAccountMessages.searchCountry)}
          labels={{ cancel: commonMessages.cancel }}
          options={options}
          selectedValue={chosen?.value}
          onSelection={choose}
          filterOptions={getOptions}
          headerRenderer={header}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the open list above the form.
  selector: { width: '100%', maxWidth: 568, ...(Platform.OS !== 'android' && { zIndex: 10 }) },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 6 * GridBasis,
    paddingHorizontal: 2 * GridBasis,
    borderWidth: 1,
    borderRadius: 4,
  },
  texts: { flex: 1 },
});
