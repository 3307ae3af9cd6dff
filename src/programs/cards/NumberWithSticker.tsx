import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { RiDezTotalExpGreenSticker, RiDezTotalExpSticker } from '#programs/pictures';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeShadowsV2 } from '#ui/tokens';

interface NumberWithStickerProps {
  count: number;
  size: number;
  badgeColor: 'green' | 'blue';
  countStyles?: StyleProp<TextStyle>;
  containerStyles?: StyleProp<ViewStyle>;
}

export function NumberWithSticker(props: NumberWithStickerProps) {
  const { count, size, badgeColor, countStyles, containerStyles } = props;
  const Sticker = badgeColor === 'green' ? RiDezTotalExpGreenSticker : RiDezTotalExpSticker;

  return (
    <View style={containerStyles}>
      <View style={[styles.sticker, { width: size, height: size }]}>
        <View
          style={[StyleSheet.absoluteFill, rivuzeShadowsV2.shadow100, { borderRadius: size / 2 }]}
        >
          <Sticker width={size} height={size} />
        </View>
        <RivuzeText style={[countStyles, styles.count]}>{count}</RivuzeText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sticker: { alignItems: 'center', justifyContent: 'center' },
  count: { color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
});
