import { Text } from 'react-native';

export default function ActivitySummaryDebugView() {
  return <Text>Nothing is known about the activity summary.</Text>;
}
