/*
 * Shares two page backgrounds: a tint, and a white sheet that fills its parent.
 */
import { StyleSheet } from 'react-native';

import { rivuzeColorsV2 } from '#ui/tokens';

export const frameStyles = StyleSheet.create({
  tinted: { backgroundColor: rivuzeColorsV2.brand000 },
  paper: { flex: 1, backgroundColor: rivuzeColorsV2.coreWhite },
});
