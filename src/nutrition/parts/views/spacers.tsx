import { type ColorValue, View } from 'react-native';

interface SpacerProps {
  backgroundColor?: ColorValue;
}

export const HorizontalSpacer = ({ width, backgroundColor }: SpacerProps & { width: number }) => (
  <View style={{ width, backgroundColor }} />
);

export const VerticalSpacer = ({ height, backgroundColor }: SpacerProps & { height: number }) => (
  <View style={{ height, backgroundColor }} />
);
