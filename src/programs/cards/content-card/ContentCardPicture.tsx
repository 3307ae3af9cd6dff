import { StyleSheet, View } from 'react-native';

import { isImageSvg, type ContentCardData } from '#programs/base';
import { RiDezExpDefaultFull } from '#programs/pictures';
import { RivuzeAsset } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Tag } from '../Tag';

export const PICTURE_RATIO = 16 / 9;

/** The card's picture. Without one, it keeps the place. Texts about it are below, never on it. */
export function ContentCardPicture({ imageSrc, imageFooter, badgeStatus }: ContentCardData) {
  return (
    <>
      <View style={styles.picture}>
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
      </View>
      <View style={styles.strip}>
        <RivuzeText numberOfLines={1} style={styles.footer}>
          {imageFooter}
        </RivuzeText>
        {badgeStatus && badgeStatus !== 'None' && (
          <Tag status={badgeStatus} styleOverride={styles.tag} />
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: PICTURE_RATIO, backgroundColor: rivuzeColorsV2.core100 },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    // This height makes all cards of a row equally high, with or without a tag.
    minHeight: rivuzeSpacing.large,
    paddingTop: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.base,
  },
  tag: { alignSelf: 'center' },
  footer: { ...rivuzeFontsV2.tiny, flex: 1, color: rivuzeColorsV2.core800 },
});
