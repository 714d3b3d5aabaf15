/*
 * Shows a full-size error message with a warning icon, a request to try again and a button that
 * closes the drawer. It takes no props and doesn't retry anything itself, so whatever opened the
 * drawer remains responsible for repeating the failed action.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Icon,
  IconName,
  Text,
  TextAlign,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/hub';
import { DrawerAction, useDrawerDispatch } from '~/page-kit';
import { message } from '../../../translations';

/**
 * Only the message descriptors are created here. `lang` translates them during rendering, so the
 * texts follow the current locale.
 */
const messages = {
  errorMessageTitle: message('halvixComponents.error.title'),
  pleaseTryAgain: message('halvixComponent.error.pleaseTryAgain'),
  ok: message('halvixComponent.error.ok'),
};

export function HalvixError() {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const dispatch = useDrawerDispatch();
  return (
    <View style={styles.sheet}>
      <Icon name={IconName.InfoWarning} size={80} color={colors.interactiveAlert} />
      <View style={styles.texts}>
        <Text align={TextAlign.Center} variant={TextVariant.Secondary}>
          {lang(messages.errorMessageTitle)}
        </Text>
        <Text align={TextAlign.Center} weight={TextWeight.Bold}>
          {lang(messages.pleaseTryAgain)}
        </Text>
      </View>
      <Button
        type={ButtonType.Primary}
        size={ButtonSize.Large}
        title={lang(messages.ok)}
        onPress={() => dispatch({ type: DrawerAction.HIDE_DRAWER })}
      />
    </View>
  );
}

/**
 * `flex: 1` lets the sheet fill its parent, which is what gives the vertical centering room to
 * work.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 2 * GridBasis },
  texts: { marginTop: 2 * GridBasis, marginBottom: 3 * GridBasis },
});
