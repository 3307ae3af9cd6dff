import { StyleSheet, View } from 'react-native';

import { isImageSvg, type ContentCardData } from '#programs/base';
import { RiDezExpDefaultFull } from '#programs/pictures';
import { RivuzeAsset } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Tag } from '../Tag';

export const PICTURE_RATIO = 16 / 9;

/** It keeps its place without a picture, too. */
export function ContentCardPicture({ imageSrc, imageFooter, badgeStatus }: ContentCardData) {
  return (
    <View style={styles.box}>
      {!!imageSrc && (
        <RivuzeAsset
          type={isImageSvg(imageSrc) ? 'svg' : 'image'}
          src={imageSrc}
          fullWidthRatio={PICTURE_RATIO}
          errorComponent={
            <RivuzeAsset type="svg" src={RiDezExpDefaultFull} fullWidthRatio={PICTURE_RATIO} />
          }
        />
      )}
      {badgeStatus && badgeStatus !== 'None' && (
        <Tag status={badgeStatus} styleOverride={styles.badge} />
      )}
      {!!imageFooter && (
        <View style={styles.footer}>
          <RivuzeText numberOfLines={1} style={styles.footerText}>
            {imageFooter}
          </RivuzeText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', aspectRatio: PICTURE_RATIO, backgroundColor: rivuzeColorsV2.core100 },
  badge: { position: 'absolute', top: rivuzeSpacing.small, left: rivuzeSpacing.base },
  footer: {
    position: 'absolute',
    bottom: rivuzeSpacing.small,
    left: rivuzeSpacing.base,
    right: rivuzeSpacing.base,
    alignItems: 'flex-start',
  },
  footerText: {
    ...rivuzeFontsV2.tiny,
    paddingHorizontal: rivuzeSpacing.small,
    paddingVertical: rivuzeSpacing.micro,
    borderRadius: rivuzeSpacing.tiny,
    overflow: 'hidden',
    color: rivuzeColorsV2.brandText,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});
