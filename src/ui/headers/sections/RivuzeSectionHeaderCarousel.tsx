import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import {
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectForMireoLite,
  selectStyleForMireoLite,
} from '#ui/tokens';

import type { SectionHeaderProps } from './SectionTitle';

/** A one-line header above a row of cards. */
export function RivuzeSectionHeaderCarousel(props: SectionHeaderProps) {
  const { title, titleSuffix, containerStyle, testID } = props;

  return (
    <View testID={testID} style={[styles.container, containerStyle]}>
      <RivuzeText
        role={title ? 'heading' : undefined}
        aria-level={2}
        numberOfLines={1}
        testID={testID && `${testID}-title`}
        style={styles.title}
      >
        {title}
      </RivuzeText>
      {titleSuffix ? (
        <>
          <View style={styles.dot} />
          <RivuzeText
            numberOfLines={1}
            testID={testID && `${testID}-title-suffix`}
            style={styles.suffix}
          >
            {titleSuffix}
          </RivuzeText>
        </>
      ) : null}
    </View>
  );
}

const capitals = { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brand700 };

const styles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: rivuzeSpacing.medium,
    paddingVertical: rivuzeSpacing.base,
  },
  title: {
    flexShrink: 1,
    ...selectStyleForMireoLite({ ...rivuzeFontsV2.h4, color: rivuzeColorsV2.patchText1 }, capitals),
  },
  dot: {
    width: rivuzeSpacing.tiny,
    height: rivuzeSpacing.tiny,
    marginHorizontal: rivuzeSpacing.small,
    borderRadius: rivuzeSpacing.micro,
    backgroundColor: selectForMireoLite(rivuzeColorsV2.core500, rivuzeColorsV2.brand600),
  },
  suffix: { ...capitals, flexShrink: 0, marginLeft: rivuzeSpacing.micro },
});
