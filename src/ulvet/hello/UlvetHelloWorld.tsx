import { StyleSheet, Text, View } from 'react-native';

import { ulvetStrings } from '../strings';

interface UlvetHelloWorldProps {
  name?: string;
}

export default function UlvetHelloWorld({ name }: UlvetHelloWorldProps) {
  return (
    <View style={styles.page}>
      <Text role="heading">
        {ulvetStrings.hello_user}
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
