/*
 * Common layout for the next step of an account application: a dividing line, a waiting notice,
 * the texts and then optional buttons or custom content. Callers supply translated texts and
 * actions, and only the waiting notice is translated here. Wide screens place texts and buttons
 * side by side, medium and smaller ones stack them.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  IconName,
  TextSize,
  TextTransform,
  TextVariant,
  TextWeight,
} from '~/design-system/hub';
import { makeResponsiveStyles, TextArea } from '~/page-kit';
import { hubMessages } from '../../translations';

const waitingForApproval = hubMessages.accountFunnel.waitingForApproval;

/**
 * Spread directly into Button, so the keys have to match its prop names.
 */
type Action = { title: string; onPress: () => void };

type Props = {
  title: string;
  description: string;
  /**
   * Despite its name, this is a small line shown above the title. An empty string hides it.
   */
  secondTitle?: string;
  /**
   * The primary action, shown with a plus icon. It is rendered after the second action, which puts
   * it at the end of the row. If both actions are missing, the button container is left out, so it
   * adds no extra gap.
   */
  first?: Action;
  second?: Action;
  /** Custom content, shown after the buttons if there are any. */
  children?: ReactNode;
};

export function NextStepComponent({ title, description, secondTitle, first, second, children }: Props) {
  const { lang } = useLocale();
  const styles = useStyles();
  return (
    <View>
      <View style={styles.line} />
      <TextArea
        textStyle={{ size: TextSize.size13, variant: TextVariant.Secondary, transform: TextTransform.Uppercase }}
      >
        {lang(waitingForApproval)}
      </TextArea>
      <View style={styles.row}>
        <View style={styles.texts}>
          {!!secondTitle && (
            <TextArea
              textStyle={{
                size: TextSize.size10,
                weight: TextWeight.Bold,
                variant: TextVariant.Info,
                transform: TextTransform.Uppercase,
              }}
            >
              {secondTitle}
            </TextArea>
          )}
          <TextArea textStyle={{ size: TextSize.size15, weight: TextWeight.Medium }}>{title}</TextArea>
          <TextArea textStyle={{ size: TextSize.size14, variant: TextVariant.Secondary }}>{description}</TextArea>
        </View>
        {(first ?? second) && (
          <View style={styles.buttons}>
            {second && (
              <View style={styles.button}>
                <Button type={ButtonType.Secondary} size={ButtonSize.Medium} {...second} />
              </View>
            )}
            {first && (
              <View style={styles.button}>
                <Button type={ButtonType.Primary} size={ButtonSize.Medium} icon={IconName.Plus} {...first} />
              </View>
            )}
          </View>
        )}
        {children}
      </View>
    </View>
  );
}

/**
 * The texts take up the remaining width only in the row layout. In the column layout, flex would
 * act on the height instead. Buttons are at least 120 wide and wrap if they do not fit. On small
 * screens they also grow to fill their line.
 */
const useStyles = makeResponsiveStyles(({ colors }, { isSmallOrLess, isMediumOrLess }) => ({
  line: { height: 1, marginBottom: 2 * GridBasis, backgroundColor: colors.borderDark },
  row: {
    flexDirection: isMediumOrLess ? 'column' : 'row',
    alignItems: isMediumOrLess ? 'stretch' : 'center',
    gap: 2 * GridBasis,
    marginTop: GridBasis,
    marginBottom: 3 * GridBasis,
  },
  texts: { gap: GridBasis / 2, ...(!isMediumOrLess && { flex: 1 }) },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: GridBasis },
  button: { minWidth: 120, ...(isSmallOrLess && { flexGrow: 1 }) },
}));
