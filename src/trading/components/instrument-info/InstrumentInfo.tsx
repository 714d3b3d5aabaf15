/*
 * Lays out the details of an instrument as a column: header, scrolling sections and an optional
 * close button. The sections are ready-made nodes from the caller, so this component decides only
 * their order and spacing.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType, Divider, GridBasis, TextTransform, useLocale } from '~/design-system';
import { InstrumentInfoHeader, type InstrumentInfoHeaderProps } from './InstrumentInfoHeader';

type Props = InstrumentInfoHeaderProps & {
  /** If omitted, the close button is hidden. */
  onClose?: () => void;
  /**
   * Each section is optional. An omitted one renders nothing and leaves no gap, because the
   * spacing here belongs to the scroll content as a whole.
   */
  instrumentInfo?: ReactNode;
  positionAndMarginRate?: ReactNode;
  financingCosts?: ReactNode;
  guaranteedStops?: ReactNode;
  marketHours?: ReactNode;
  keyInformationDocument?: ReactNode;
};

/** Instrument details with a fixed header above scrollable sections. */
export function InstrumentInfo({
  onClose,
  instrumentInfo,
  positionAndMarginRate,
  financingCosts,
  guaranteedStops,
  marketHours,
  keyInformationDocument,
  ...header
}: Props) {
  // The header's props are collected by the rest parameter, so a prop added to
  // `InstrumentInfoHeaderProps` reaches the header without a change here.
  const { lang } = useLocale();
  return (
    <View style={styles.sheet}>
      <InstrumentInfoHeader {...header} />
      <ScrollView nestedScrollEnabled style={styles.sections} contentContainerStyle={styles.content}>
        {instrumentInfo}
        {positionAndMarginRate}
        {financingCosts}
        {guaranteedStops}
        {marketHours}
        {keyInformationDocument}
      </ScrollView>
      {onClose && (
        <>
          <Divider margin={[0, 0, 1]} />
          <Button
            type={ButtonType.Secondary}
            size={ButtonSize.Large}
            title={lang('close')}
            titleVariant={TextTransform.Uppercase}
            onPress={onClose}
          />
        </>
      )}
    </View>
  );
}

/**
 * `sections` takes the height left over by the header and button, so only that part scrolls. This
 * relies on a parent that gives the sheet a limited height.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, padding: 2 * GridBasis },
  sections: { flex: 1 },
  content: { paddingVertical: GridBasis },
});
