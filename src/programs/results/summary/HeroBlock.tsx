import { StyleSheet, View } from 'react-native';

import {
  LabImage,
  useLabDomain,
  type ProgramComponents,
  type UserExperimentWrapper,
} from '#programs/base';
import { describePeriod } from '#programs/cards';
import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** The shape of the catalog's pictures. */
const RATIO = 16 / 9;

interface HeroBlockProps {
  experimentContent: ProgramComponents;
  userExperiment: UserExperimentWrapper;
}

/** Shows the program, and when the person has followed it. */
export function HeroBlock({ experimentContent, userExperiment }: HeroBlockProps) {
  const { imageFull = '', contentTitle } = experimentContent;
  const src = useLabDomain((lab) => lab.labImageIdsToSrc.get(imageFull));
  const { width } = useSafeWindowDimensions();

  return (
    <View>
      <LabImage src={src} width={width} height={width / RATIO} />
      <View style={styles.words}>
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {contentTitle}
        </RivuzeText>
        <RivuzeText style={styles.period}>{describePeriod(userExperiment)}</RivuzeText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  words: {
    gap: rivuzeSpacing.tiny,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
  },
  title: { ...rivuzeFontsV2.h2, color: rivuzeColorsV2.brandText },
  period: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.secondaryText },
});
