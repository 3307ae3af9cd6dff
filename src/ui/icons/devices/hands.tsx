import Hand from 'lucide-react-native/icons/hand';
import { StyleSheet } from 'react-native';
import type { SvgProps } from 'react-native-svg';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { wrapSvgWithColor } from '../making/wrapSvgWithColor';

const styles = StyleSheet.create({ mirrored: { transform: [{ scaleX: -1 }] } });

function MirroredHand({ style, ...rest }: SvgProps) {
  return <Hand {...rest} style={[styles.mirrored, style]} />;
}

// Hands as people see their own: from the back, with the thumb pointing inwards.
export const IcoHandLeftSettings = wrapSvgWithColor(MirroredHand, colors.brand700);
export const IcoHandRightSettings = wrapSvgWithColor(Hand, colors.brand700);
