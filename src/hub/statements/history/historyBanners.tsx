/*
 * Shows and removes banners through the banner context of the surrounding page.
 * `useBannerDispatch` translates this module's actions into those of the context. `useErrorBanner`
 * builds on it to offer one error banner, whose close button removes it again by its ID.
 */
import { type ReactNode, useContext, useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { BannerType, GridBasis, Icon, IconName, TextVariant, useTheme } from '~/design-system/hub';
import { BannerActionType, BannerContext, TextArea } from '~/page-kit';
import { announceOnIos } from '~/platform/announceOnIos';
import { hubMessages } from '../../translations';

export const BannerAction = {
  ADD_BANNER: 'add banner',
  REMOVE_BANNER: 'remove banner',
  CLEAR_BANNERS: 'clear banners',
} as const;

/**
 * The union ties each payload to its action, so TypeScript rejects a banner without an ID or type.
 */
type Action =
  | { type: typeof BannerAction.ADD_BANNER; payload: { id: string; component: ReactNode; type: BannerType } }
  /** If the ID is omitted, removes the latest banner. */
  | { type: typeof BannerAction.REMOVE_BANNER; payload?: { id?: string } }
  | { type: typeof BannerAction.CLEAR_BANNERS };

/** Returns a function to show and remove banners on the surrounding page. */
export function useBannerDispatch() {
  const dispatch = useContext(BannerContext);
  return (action: Action) => {
    if (action.type === BannerAction.ADD_BANNER) {
      // Separates the content from the ID and type, because the context expects it under another
      // name.
      const { component, ...banner } = action.payload;
      dispatch({ type: BannerActionType.ADD_BANNER, payload: { ...banner, contentDeprecated: component } });
    } else if (action.type === BannerAction.CLEAR_BANNERS) dispatch({ type: BannerActionType.CLEAR_BANNERS });
    else if (action.payload?.id === undefined) dispatch({ type: BannerActionType.REMOVE_CURRENT_BANNER });
    else dispatch({ type: BannerActionType.REMOVE_BANNER, payload: action.payload.id });
  };
}

/**
 * Shared by `show` and `hide`. With different IDs, `hide` would leave the banner in place.
 */
const ERROR_BANNER_ID = 'ERROR_BANNER_ID';

/** Returns functions to show and hide the error banner. There is never more than one. */
export function useErrorBanner() {
  const { lang } = useLocale();
  const dispatch = useBannerDispatch();
  const hide = () => dispatch({ type: BannerAction.REMOVE_BANNER, payload: { id: ERROR_BANNER_ID } });
  // Translates the text when the banner is shown, so a visible banner keeps its language. `hide`
  // is passed along as the handler of the close button.
  const show = () => {
    const text = lang(hubMessages.error.somethingWentWrongPleaseTryAgain);
    const component = <ErrorBanner message={text} onClose={hide} />;
    dispatch({ type: BannerAction.ADD_BANNER, payload: { id: ERROR_BANNER_ID, type: BannerType.Error, component } });
  };
  return { show, hide };
}

/**
 * Without `onClose`, there is no close button.
 */
export function ErrorBanner({ message: text, onClose }: { message: string; onClose?: () => void }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  // On iOS, the surrounding banner doesn't announce custom content.
  useEffect(() => announceOnIos(text), [text]);
  return (
    <View style={styles.row}>
      <TextArea style={styles.text} textStyle={{ variant: TextVariant.Light }}>
        {text}
      </TextArea>
      {onClose && (
        <Pressable role="button" aria-label={lang(hubMessages.close)} hitSlop={12} onPress={onClose}>
          <Icon name={IconName.Close} size={20} color={colors.fontLight} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The text takes up the remaining width, which keeps the close button at the end of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 2 * GridBasis },
  text: { flex: 1 },
});
