import type { ViewStyle } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

/** The area in the middle for the body. It leaves room for the buttons on the right. */
export const figureArea: ViewStyle = {
  position: 'absolute',
  top: 0,
  bottom: 0,
  left: '12.5%',
  right: '12.5%',
};

/** The thumbnail in the lower right corner. */
export const THUMBNAIL = { width: 48, height: 64, margin: rivuzeSpacing.base };
