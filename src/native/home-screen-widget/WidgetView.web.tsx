/*
 * Shows a sentence in the widget's place, and passes the view's props on.
 */
import { Text, View, type ViewProps } from 'react-native';

export function WidgetView(props: ViewProps) {
  return (
    <View {...props}>
      <Text>Only a phone can draw the home-screen widget.</Text>
    </View>
  );
}
