import { StyleSheet, View } from 'react-native';
import { Text, useLocale } from '~/design-system';
import { Header, HeaderNav } from '../../screen-kit/header/Header';

export function LabsHeader() {
  const { lang } = useLocale();
  return (
    <Header>
      <HeaderNav>
        <View style={styles.title}>
          <Text role="heading" aria-level={1} numberOfLines={1}>
            {lang('labs')}
          </Text>
        </View>
      </HeaderNav>
    </Header>
  );
}

const styles = StyleSheet.create({ title: { flex: 1, minHeight: 36, alignItems: 'center', justifyContent: 'center' } });
