import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { createTestIDProp } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

interface BulletLook {
  size?: 'small' | 'base';
  textStyle?: StyleProp<TextStyle>;
}

function RivuzeBulletPoint({ text, size, textStyle }: BulletLook & { text: string }) {
  const isSmall = size === 'small';

  return (
    <View role="listitem" style={styles.point}>
      <View style={[styles.bullet, isSmall && styles.smallBullet]} />
      <RivuzeText style={[styles.text, isSmall && styles.smallText, textStyle]}>{text}</RivuzeText>
    </View>
  );
}

export const RivuzeBulletPointList = memo(function RivuzeBulletPointList({
  texts,
  testID,
  ...look
}: BulletLook & { texts: readonly string[]; testID?: string }) {
  return (
    <View role="list" {...createTestIDProp(testID)}>
      {texts.map((text, index) => (
        <RivuzeBulletPoint key={index} text={text} {...look} />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  point: { flexDirection: 'row', alignItems: 'center', paddingVertical: rivuzeSpacing.small },
  bullet: {
    alignSelf: 'flex-start',
    width: rivuzeSpacing.small,
    height: rivuzeSpacing.small,
    marginLeft: rivuzeSpacing.small,
    marginTop: 6,
    borderRadius: rivuzeSpacing.tiny,
    backgroundColor: rivuzeColorsV2.brand600,
  },
  smallBullet: { width: 6, height: 6 },
  text: {
    flexShrink: 1,
    marginRight: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.base,
    fontSize: 15,
    lineHeight: 20,
    color: rivuzeColorsV2.brandText,
  },
  smallText: { fontSize: 13, lineHeight: 16 },
});
