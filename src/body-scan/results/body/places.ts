import type { ViewStyle } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

/** Whatever shows the body is in the middle, and leaves the buttons on the right their room. */
export const figureArea: ViewStyle = {
  position: 'absolute',
  top: 0,
  bottom: 0,
  left: '12.5%',
  right: '12.5%',
};

/** In the lower right corner. */
export const THUMBNAIL = { width: 48, height: 64, margin: rivuzeSpacing.base };
