import type { ViewStyle } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

/** Whatever shows the body stands on the left, so that the buttons on the right cover none of it. */
export const figureArea: ViewStyle = {
  position: 'absolute',
  top: 0,
  bottom: 0,
  left: 0,
  right: '25%',
};

/** In the lower right corner. */
export const THUMBNAIL = { width: 48, height: 64, margin: rivuzeSpacing.base };
