import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';

import { getString } from '../strings';

interface UlvetHelloWorldProps {
  name?: string;
}

export default function UlvetHelloWorld({ name = '' }: UlvetHelloWorldProps) {
  return (
    <View style={styles.page}>
      <RivuzeText role="heading">{getString('hello_user', { name })}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
