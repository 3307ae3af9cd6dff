/*
 * Draws a filled circle with a play icon, or with a spinner while `isLoading`. The radius is half
 * of `size`, so a circle of 60 gets a radius of 30.
 */
import { StyleSheet, View } from 'react-native';

import { IcoPlay } from '#ui/icons';
import { RivuzeActivityIndicator } from '#ui/loading';
import { minTouchSize, rivuzeColorsV2 } from '#ui/tokens';

interface PlayCircleProps {
  isLoading?: boolean;
  size?: number;
  iconSize?: number;
}

/** A play symbol on a film. It takes no presses itself. */
export const PlayCircle = ({
  isLoading = false,
  size = minTouchSize,
  iconSize = ICON,
}: PlayCircleProps) => (
  <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
    {isLoading ? (
      <RivuzeActivityIndicator size={SPINNER} />
    ) : (
      <IcoPlay width={iconSize} height={iconSize} />
    )}
  </View>
);

/**
 * The component above can use these as defaults because it reads them when it renders, after the
 * whole module has run.
 */
const ICON = 24;
const SPINNER = 28;

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: rivuzeColorsV2.brand600,
  },
});
