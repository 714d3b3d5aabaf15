/*
 * Arranges the parts of the instrument screen without loading or interpreting any data. The name,
 * asset class and market status form a fixed header, and the remaining sections arrive as finished
 * elements that are stacked in a scroll view. The caller decides what exists, and this layout
 * decides the order.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  ContentColumn,
  Divider,
  Text,
  TextSize,
  TextTransform,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/older';

type Props = {
  instrumentName: string;
  assetSubClass: string;
  /**
   * This and the following parts are optional. The caller passes undefined or false for a part
   * that has no content, and React then renders nothing in its place.
   */
  marketStatus?: ReactNode;
  instrumentInfo?: ReactNode;
  financingCosts?: ReactNode;
  guaranteedStops?: ReactNode;
  marketHours?: ReactNode;
  keyInformationDocument?: ReactNode;
};

/** Layout of the instrument screen. The header stays visible while the sections scroll. */
export function PembloInstrumentInfo({ instrumentName, assetSubClass, marketStatus, ...sections }: Props) {
  const { colors } = useTheme();
  return (
    <View style={[styles.screen, { backgroundColor: colors.backgroundPrimary }]}>
      <View style={styles.header}>
        <ContentColumn>
          <View style={styles.names}>
            <View style={styles.name}>
              <Text role="heading" aria-level={1} size={TextSize.size21} weight={TextWeight.Bold} letterSpacing={1}>
                {instrumentName}
              </Text>
              <Text size={TextSize.size10} variant={TextVariant.Secondary} transform={TextTransform.Uppercase}>
                {assetSubClass}
              </Text>
            </View>
            {marketStatus}
          </View>
          <Divider />
        </ContentColumn>
      </View>
      <ScrollView nestedScrollEnabled contentContainerStyle={styles.sections}>
        <ContentColumn>
          <View style={styles.stack}>
            {sections.instrumentInfo}
            {sections.financingCosts}
            {sections.guaranteedStops}
            {sections.marketHours}
            {sections.keyInformationDocument}
          </View>
        </ContentColumn>
      </ScrollView>
    </View>
  );
}

/**
 * `flex: 1` gives the screen a limited height, so the sections scroll below the header. The space
 * between sections comes from `gap`, which applies only between rendered children, so an omitted
 * section leaves no double space. `name` can shrink, which makes a long instrument name wrap
 * instead of pushing the status badge out of the row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { paddingHorizontal: 16, paddingTop: 16 },
  names: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8, paddingBottom: 12 },
  name: { flexShrink: 1 },
  sections: { paddingHorizontal: 16, paddingBottom: 16 },
  stack: { gap: 12, paddingTop: 12 },
});
