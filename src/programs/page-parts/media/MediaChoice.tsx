import { Pressable, StyleSheet, View } from 'react-native';

import { RivuzeHorizontalSwiperSection } from '#ui/lists';
import { RivuzeAsset } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { MediaList } from './findMedia';

interface MediaChoiceProps {
  lists: readonly MediaList[];
  /** The index of the playlist that is shown first. */
  current: number;
  onChoose: (index: number) => void;
}

/** Shows a card for each of several films, sounds or pictures. */
export const MediaChoice = ({ lists, current, onChoose }: MediaChoiceProps) => (
  <View role="radiogroup">
    <RivuzeHorizontalSwiperSection
      data={lists}
      size="small"
      firstCardIndex={current}
      renderItemContent={({ title, picture }, index) => (
        <Pressable
          testID="media-carousel-card"
          role="radio"
          aria-checked={index === current}
          onPress={() => onChoose(index)}
          style={({ pressed }) => [styles.card, pressed && styles.pressed]}
        >
          <View style={styles.picture}>
            {!!picture && <RivuzeAsset type="image" src={picture} fullWidthRatio={RATIO} />}
          </View>
          <RivuzeText numberOfLines={2} style={[styles.title, index === current && styles.current]}>
            {title}
          </RivuzeText>
        </Pressable>
      )}
    />
  </View>
);

const RATIO = 16 / 9;

const styles = StyleSheet.create({
  card: { flexGrow: 1 },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  picture: { width: '100%', aspectRatio: RATIO, backgroundColor: rivuzeColorsV2.core100 },
  title: { ...rivuzeFontsV2.small, margin: rivuzeSpacing.small },
  current: { fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.brand600 },
});
