/*
 * Centres an activity indicator over the whole parent. It shows unless `showIf` is false, and then
 * nothing is rendered.
 */
import { View } from 'react-native';

import { RivuzeActivityIndicator } from '#ui/loading';

import { absoluteFillParent, centerItems } from './layers';

interface FullPageSpinnerProps {
  showIf?: boolean;
  size?: number;
}

export const FullPageSpinner = ({ showIf = true, size }: FullPageSpinnerProps) =>
  showIf && (
    <View testID="FullPageSpinner" style={[absoluteFillParent, centerItems]}>
      <RivuzeActivityIndicator size={size} />
    </View>
  );
