import { StyleSheet, View } from 'react-native';
import { Button, ButtonType, GridBasis, Text } from '~/design-system';
import { useNavigate } from '~/funding-frontend';
import { PageTitle } from './PageTitle';

export function NotFoundPage() {
  const navigate = useNavigate();
  return (
    <View style={styles.page}>
      <PageTitle>There is no such page</PageTitle>
      <Text>The address may have been mistyped, or the page has moved.</Text>
      <Button fit type={ButtonType.Primary} title="To the accounts" onPress={() => navigate('/accounts')} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: 2 * GridBasis } });
