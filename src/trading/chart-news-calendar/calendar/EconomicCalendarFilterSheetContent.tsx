/*
 * Edits a draft of the importance filter and hands it over only on confirmation. The draft starts
 * from `selectedLevels`, and the checkboxes and the clear button change nothing but the draft.
 * Applying passes it to `onApply` and then closes the sheet, while cancelling just closes it. If
 * the parent supplies a different selection in the meantime, the draft starts again from that.
 */
import { Fragment, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  Checkbox,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { HEADER_DIVIDER_BORDER_WIDTH, HeaderDividerLine } from '../../screen-kit/header/Header';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { type EventImportanceLevel, eventImportanceLevels } from './EconomicCalendarItem';

export const ECONOMIC_CALENDAR_FILTER_SHEET_HEIGHT = 400;

export type CalendarFilterProps = {
  selectedLevels: readonly EventImportanceLevel[];
  /**
   * Receives the complete new selection, not the difference. It can be empty, because the clear
   * button removes all levels and applying doesn't require one.
   */
  onApply: (levels: readonly EventImportanceLevel[]) => void;
};

/** Lets the user filter events by importance. Changes take effect when the user presses "Apply". */
export function EconomicCalendarFilterSheetContent({
  selectedLevels,
  onApply,
  onModalClose,
}: SheetProps & CalendarFilterProps) {
  const { lang } = useLocale();
  const { interactiveSecondary } = useTheme().colors;
  // The draft that the checkboxes show.
  const [levels, setLevels] = useState(selectedLevels);
  // The `selectedLevels` array that the draft was last based on, kept to notice when the parent
  // passes another one.
  const [appliedLevels, setAppliedLevels] = useState(selectedLevels);
  // Setting state during render makes React render again at once, before the outdated draft is
  // shown. Updating `appliedLevels` ends the loop. Arrays are compared by reference, so a parent
  // must keep passing the same array while the selection is unchanged, or the user's unsaved
  // choices are lost.
  if (appliedLevels !== selectedLevels) {
    setAppliedLevels(selectedLevels);
    setLevels(selectedLevels);
  }
  // Builds a new array each time, so the parent's array is never modified. Added levels go to the
  // end: checking "low" when "medium" is selected gives ["medium", "low"]. The order is therefore
  // that of the presses, not that of `eventImportanceLevels`.
  const toggle = (level: EventImportanceLevel) =>
    setLevels(levels.includes(level) ? levels.filter((other) => other !== level) : [...levels, level]);
  const apply = () => {
    onApply(levels);
    onModalClose();
  };
  // The clear button leaves the sheet open, and its effect still has to be applied. The body takes
  // the space between header and footer, so the apply button stays visible while the levels
  // scroll.
  return (
    <View style={styles.sheet}>
      <View style={styles.header}>
        <View style={styles.side}>
          <TextButton title={lang('clear')} onPress={() => setLevels([])} />
        </View>
        <Text
          role="heading"
          aria-level={2}
          size={TextSize.size16}
          weight={TextWeight.SemiBold}
          align={TextAlign.Center}
          numberOfLines={1}
          style={styles.title}
        >
          {lang('economic_calendar_filters')}
        </Text>
        <View style={[styles.side, styles.end]}>
          <TextButton title={lang('cancel')} onPress={onModalClose} />
        </View>
      </View>
      <ScrollView style={styles.body}>
        <View style={styles.label}>
          <Text size={TextSize.size13} variant={TextVariant.Secondary}>
            {lang('economic_calendar_filters_importance')}
          </Text>
        </View>
        {eventImportanceLevels.map((level, index) => {
          // Rows follow the fixed order of `eventImportanceLevels`, whatever the order in the
          // draft. The three rows get two divider lines, since the first has none above it.
          const isChecked = levels.includes(level);
          return (
            <Fragment key={level}>
              {index > 0 && <HeaderDividerLine />}
              <View style={styles.row} testID={`filter-${level}-${isChecked ? 'checked' : 'unchecked'}`}>
                <Checkbox
                  label={lang(`economic_calendar_filters_importance_${level}`)}
                  value={isChecked}
                  onChange={() => toggle(level)}
                />
              </View>
            </Fragment>
          );
        })}
      </ScrollView>
      <View style={[styles.footer, { borderTopColor: interactiveSecondary }]}>
        <Button type={ButtonType.Primary} size={ButtonSize.Large} title={lang('apply')} onPress={apply} />
      </View>
    </View>
  );
}

/**
 * Without stretching, the button is only as wide as its title and can align with the outer edge of
 * its side of the header.
 */
const TextButton = (props: { title: string; onPress: () => void }) => (
  <Button {...props} type={ButtonType.Tertiary} size={ButtonSize.Small} stretch={false} />
);

/**
 * Both `side` boxes grow equally from a basis of 0, which keeps the title centred even if the
 * translations of the two buttons differ in length.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, paddingBottom: 34 },
  header: {
    minHeight: 67,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 17,
    paddingVertical: 8,
  },
  side: { flexGrow: 1, flexBasis: 0, alignItems: 'flex-start' },
  end: { alignItems: 'flex-end' },
  title: { flexShrink: 1 },
  body: { flex: 1 },
  label: { paddingTop: 13, paddingBottom: 4, paddingHorizontal: 17 },
  row: { height: 50, justifyContent: 'center', paddingHorizontal: 17 },
  footer: { paddingHorizontal: 17, paddingVertical: 13, borderTopWidth: HEADER_DIVIDER_BORDER_WIDTH },
});
