import { StyleSheet, View } from 'react-native';

import { ScaleSvgToFillHorizontally } from '#ui/devices';
import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface TroubleshootingItemProps {
  title: string;
  text: string;
  /** What the band shows during the steps. */
  screens?: readonly [Picture, Picture, Picture];
}

export function TroubleshootingItem({ title, text, screens }: TroubleshootingItemProps) {
  return (
    <View style={styles.item}>
      <RivuzeText role="heading" aria-level={3} style={styles.title}>
        {title}
      </RivuzeText>
      <RivuzeText>{text}</RivuzeText>
      {screens && (
        <View style={styles.screens}>
          {screens.map((screen, place) => (
            <View key={place} style={styles.screen}>
              <ScaleSvgToFillHorizontally source={screen} aspectRatio={1} />
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { gap: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.large, color: rivuzeColorsV2.brandText },
  screens: { flexDirection: 'row', gap: rivuzeSpacing.medium, marginTop: rivuzeSpacing.small },
  screen: { flex: 1 },
});
