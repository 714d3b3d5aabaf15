import { StyleSheet, View } from 'react-native';
import { Button, ButtonType, GridBasis, Text } from '~/design-system';
import { useNavigate } from '~/page-kit';
import { PortalPage } from './PortalPage';

export function NotFoundPage() {
  const navigate = useNavigate();
  return (
    <PortalPage title="Page not found">
      <View style={styles.content}>
        <Text>The address may be incorrect, or the page may have moved.</Text>
        <Button fit type={ButtonType.Primary} title="Go to accounts" onPress={() => navigate('/accounts')} />
      </View>
    </PortalPage>
  );
}

const styles = StyleSheet.create({ content: { gap: 2 * GridBasis } });
