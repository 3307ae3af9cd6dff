import { StyleSheet, View } from 'react-native';

import { usePageParams } from '#core/navigation';
import { RivuzeText } from '#ui/text';

import { getString } from '../strings';

export default function UlvetHelloWorld() {
  const { name = '' } = usePageParams<'UlvetHelloWorld'>();

  return (
    <View style={styles.page}>
      <RivuzeText role="heading">{getString('hello_user', { name })}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
