import { View } from 'react-native';

import { usePageParams } from '#core/navigation';
import { RivuzeText } from '#ui/text';

/** The simplest page that takes a parameter. */
export default function HelloWorldPage() {
  const { name = 'the bedside device' } = usePageParams<'DeviceIntegrationHelloWorld'>();
  return (
    <View>
      <RivuzeText>{`Hello from ${name}!`}</RivuzeText>
    </View>
  );
}
