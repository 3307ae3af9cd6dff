import { Text, View, type ViewProps } from 'react-native';

export function RemindersView(props: ViewProps) {
  return (
    <View {...props}>
      <Text>Only a phone can set these reminders.</Text>
    </View>
  );
}
