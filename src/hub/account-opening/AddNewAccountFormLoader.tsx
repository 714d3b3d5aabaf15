/*
 * Stands in front of the account form and turns two load states and two contexts into a retry
 * screen, the form or a spinner.
 */
import { StyleSheet, View } from 'react-native';
import { Spinner, SpinnerSize } from '~/design-system/hub';
import { LoadFailed } from '~/page-kit';
import { useDivisionConfigContext, useDivisionConfigLoadState } from '../shell/core/division/DivisionConfigProvider';
import { useUserContext, useUserLoadState } from '../shell/core/user/UserProvider';
import { AddNewAccountForm, type AddNewAccountFormProps } from './AddNewAccountForm';

/** Renders the form once the user and the division's configuration have loaded. */
export function AddNewAccountFormLoader(props: AddNewAccountFormProps) {
  const loadStates = [useUserLoadState(), useDivisionConfigLoadState()];
  // The hooks all run before the first return, so their order is the same in each render.
  const isLoaded = [useUserContext(), useDivisionConfigContext()].every(Boolean);
  const failed = loadStates.filter(({ hasFailed }) => hasFailed);
  // Failures are checked first, so a failed load replaces the form even if both contexts have
  // values. A retry reloads just the sources that failed.
  if (failed.length > 0) return <LoadFailed onRetry={() => failed.forEach(({ reload }) => reload())} />;
  if (isLoaded) return <AddNewAccountForm {...props} />;
  return (
    <View style={styles.wait}>
      <Spinner size={SpinnerSize.Large} />
    </View>
  );
}

const styles = StyleSheet.create({
  wait: { flexGrow: 1, minHeight: 160, alignItems: 'center', justifyContent: 'center' },
});
