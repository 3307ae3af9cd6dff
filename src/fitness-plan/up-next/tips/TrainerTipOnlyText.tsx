import { type StyleProp, View, type ViewStyle } from 'react-native';

import { TipText } from './TipWithLink';

export const TrainerTipOnlyText = (props: {
  personalTipText: string;
  containerStyle?: StyleProp<ViewStyle>;
}) => (
  <View style={props.containerStyle}>
    <TipText>{props.personalTipText}</TipText>
  </View>
);
