import { Text } from 'react-native';

import { ulvetStrings } from '../strings';

export default function PageWithoutProps() {
  return <Text>{ulvetStrings.no_props}</Text>;
}
