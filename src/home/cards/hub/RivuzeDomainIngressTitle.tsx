/*
 * Draws a domain's icon and title side by side, at the start of a hub row. The title's color comes
 * from the caller, which lets one component serve rows of different looks.
 */
import { StyleSheet, View, type ColorValue } from 'react-native';

import { createTestIDProp } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { CardIcon, type CardIconSource } from '../CardIcon';

const ICON_SIZE = 18;

interface RivuzeDomainIngressTitleProps {
  title: string;
  titleColor?: ColorValue;
  icon?: CardIconSource;
  testID?: string;
}

export function RivuzeDomainIngressTitle(props: RivuzeDomainIngressTitleProps) {
  const { title, titleColor: color = rivuzeColorsV2.baseText, icon, testID } = props;

  return (
    <View {...createTestIDProp(testID)} style={styles.row}>
      <CardIcon icon={icon} size={ICON_SIZE} />
      <RivuzeText style={[styles.title, { color }]}>{title}</RivuzeText>
    </View>
  );
}

/**
 * The row's `flex: 1` takes the width that is left, which pushes what follows it to the far end.
 * With `flexShrink`, a long title wraps instead of running over its neighbour.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  title: { ...rivuzeFontsV2.h4, flexShrink: 1 },
});
