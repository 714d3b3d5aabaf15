/*
 * Builds a full list screen from a name, plain rows and a function that renders one row. The rows
 * gain their icons here, then go through a FlatList that gives the render function the instrument,
 * its rank and a handler that opens the ticket. The name selects the title and the texts of the
 * info sheet. Price subscriptions are left to the screens that use this layout, since not every
 * list needs them.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { type ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { ContentColumn, GridBasis, Text, TextSize, useLocale, useTheme } from '~/design-system';
import { FavouriteStarsProvider } from '../../markets/rows/FavouriteStarsProvider';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { type MarginNavigation } from '../../screen-kit/navigation/routes';
import { openSheet, type SheetProps } from '../../screen-kit/sheets/openSheet';
import { InfoSheet } from '../InfoSheet';
import { ScreenHeader } from '../ScreenHeader';
import { SampleDataBanner } from './SampleDataBanner';
import { useRowsWithIcons } from './useRowsWithIcons';

const INFO_MODAL_HEIGHT = 360;

/**
 * The least a row must have: the id serves as list key, icon lookup and ticket symbol, and the
 * display name is passed to the ticket.
 */
type Row = { id: string; displayName: string };
type SentimentRowProps<Data> = { instrument: Data & { icons: string[] }; rank: number; onPress: () => void };
/**
 * `Data` is inferred from `rows`, so `renderRow` receives the caller's own row type with icons
 * added.
 */
type Props<Data> = {
  /**
   * Also used to build translation keys: 'top_movers' leads to 'whatis_top_movers_title' and
   * 'whatis_top_movers_content'. A new name needs all three texts.
   */
  name: 'most_active' | 'hottest_markets' | 'top_movers';
  rows: readonly Data[];
  renderRow: (row: SentimentRowProps<Data>) => ReactElement;
};

/** Screen layout shared by the sentiment lists. */
export function SentimentListLayout<Data extends Row>({ name, rows, renderRow }: Props<Data>) {
  const { lang } = useLocale();
  const { backgroundSecondary } = useTheme().colors;
  const { bottom } = useSafeArea();
  const navigation = useNavigation<MarginNavigation>();
  const openInfo = () =>
    openSheet(
      navigation,
      { component: SentimentInfoModal, name, height: INFO_MODAL_HEIGHT },
      { title: lang(`whatis_${name}_title`), content: lang(`whatis_${name}_content`) },
    );
  // The icons hook is called within this JSX, so it must run on each render: don't add an early
  // return above or make the list conditional. Closing pops to the first screen of the stack, not
  // just to the previous one.
  return (
    <View style={[styles.fill, { backgroundColor: backgroundSecondary }]}>
      <ScreenHeader
        title={lang(name)}
        titleSize={TextSize.size18}
        onInfoPress={openInfo}
        onClose={() => navigation.dispatch(StackActions.popToTop())}
      />
      <SampleDataBanner />
      <FavouriteStarsProvider showsSavedToast>
        <FlatList
          data={useRowsWithIcons(rows)}
          keyExtractor={({ id }) => id}
          renderItem={({ item, index }) => (
            <ContentColumn>
              {renderRow({
                instrument: item,
                rank: index + 1,
                onPress: () => navigation.navigate('Ticket', { symbol: item.id, name: item.displayName }),
              })}
            </ContentColumn>
          )}
          contentContainerStyle={{ paddingTop: GridBasis, paddingBottom: GridBasis + bottom }}
        />
      </FavouriteStarsProvider>
    </View>
  );
}

/** Explains a list and states that it contains sample data. */
function SentimentInfoModal({ title, content, onModalClose }: SheetProps & { title: string; content: string }) {
  // The sheet gets its title and content already translated, and looks up only the sample data
  // notice itself.
  const { lang } = useLocale();
  return (
    <InfoSheet title={title} onModalClose={onModalClose}>
      <Text size={TextSize.size14}>{lang('sample_figures')}</Text>
      {/* Some translations contain a literal "\n" instead of a line break. */}
      <Text size={TextSize.size14}>{content.replaceAll('\\n', '\n')}</Text>
    </InfoSheet>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
