/*
 * Draws a partner's icon in a square, rounded tile of the given size. Without an icon address, or
 * with one that isn't HTTPS, the tile stays plain, so the layout doesn't shift.
 */
import { StyleSheet, View } from 'react-native';

import { NativePicture } from '#native/picture';
import { withoutQuery } from '#platform/utilities';
import { isHttpsAddress } from '#ui/pages';
import { cornerRadius, rivuzeColorsV2 } from '#ui/tokens';

import type { Partner } from './client/records';

/**
 * The query is cut off before the ending is checked: "logo.svg?v=2" counts as "logo.svg" and is
 * drawn as a vector.
 */
export function PartnerLogo({ partner: { iconUrl }, size }: { partner: Partner; size: number }) {
  return (
    <View style={[styles.tile, { width: size, height: size }]}>
      {iconUrl !== undefined && isHttpsAddress(iconUrl) && (
        <NativePicture
          uri={iconUrl}
          kind={withoutQuery(iconUrl).endsWith('.svg') ? 'vector' : 'bitmap'}
          resizeMode="contain"
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    overflow: 'hidden',
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.core100,
  },
});
