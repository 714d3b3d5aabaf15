/*
 * Draws a centred title with a text button that cancels, and offers two factories that bind a
 * message key to that row. One leaves the way back to its `onNavigationGoBack` prop; the other
 * wraps the row in `Header` and closes the route itself through `useCloseScreen`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { GridBasis, type MessageKey, Text, TextAlign, TextSize, TextWeight, useLocale } from '~/design-system';
import { Header } from '../header/Header';
import { useCloseScreen } from './removeRoute';

type Props = { onNavigationGoBack: () => void };

/** Placeholder header for a screen that is still loading or couldn't be loaded. */
export function CancelHeader({ name, onNavigationGoBack }: Props & { name: string }) {
  const { lang } = useLocale();
  return (
    <View style={styles.row}>
      <Text role="heading" aria-level={1} size={TextSize.size20} weight={TextWeight.Bold} align={TextAlign.Center}>
        {name}
      </Text>
      <Pressable role="button" onPress={() => onNavigationGoBack()} style={styles.cancel}>
        <Text size={TextSize.size14} maxFontSizeMultiplier={1.2}>
          {lang('cancel')}
        </Text>
      </Pressable>
    </View>
  );
}

/** Creates a `CancelHeader` with a fixed title. */
export const createCancelHeader = (title: MessageKey) =>
  function TitledCancelHeader({ onNavigationGoBack }: Props) {
    // The title is translated during render because `useLocale` is a hook; the factory itself runs
    // outside any component and can only keep the key.
    return <CancelHeader name={useLocale().lang(title)} onNavigationGoBack={onNavigationGoBack} />;
  };

/** Creates a `CancelHeader` for a full-screen route. "Cancel" closes the route. */
export const createFullScreenCancelHeader = (title: MessageKey) =>
  function FullScreenCancelHeader() {
    return (
      <Header>
        <CancelHeader name={useLocale().lang(title)} onNavigationGoBack={useCloseScreen()} />
      </Header>
    );
  };

/**
 * The button is positioned absolutely so that it doesn't push the title off centre. The row's wide
 * side padding leaves room for it.
 */
const styles = StyleSheet.create({
  row: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 11.5 * GridBasis },
  cancel: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    justifyContent: 'center',
    paddingHorizontal: 2 * GridBasis,
  },
});
