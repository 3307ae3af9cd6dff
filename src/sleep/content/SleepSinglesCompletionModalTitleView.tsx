/*
 * Draws the top of the completion sheet: the picture if there is one, the kind of content, a fixed
 * heading and the number of badges if there are some. It only renders its props.
 */
import { StyleSheet, View } from 'react-native';

import { RivuzeAsset } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { sleepLocalization } from '../strings';
import type { SleepSingle } from './SleepSingle';

const { getString } = sleepLocalization;

/**
 * Picked from `SleepSingle`, so a change of these fields there reaches this view when it is
 * compiled.
 */
interface TitleViewProps extends Pick<SleepSingle, 'heroImageUrl' | 'badgeCount' | 'singlesType'> {
  testID?: string;
}

export function SleepSinglesCompletionModalTitleView(props: TitleViewProps) {
  // A missing count is treated like 0 and leaves out the line about badges. Both conditions below
  // yield real booleans: a bare 0 or an empty string inside a `View` would be taken for text,
  // which React Native refuses outside a text component.
  const { heroImageUrl, badgeCount = 0, singlesType } = props;

  return (
    <View testID={props.testID}>
      {!!heroImageUrl && <RivuzeAsset type="image" src={heroImageUrl} fullWidthRatio={16 / 9} />}
      <View style={styles.words}>
        <RivuzeText style={styles.kind}>{singlesType}</RivuzeText>
        <RivuzeText role="heading" style={styles.title}>
          {getString('singles_static_in_progress_completion_title')}
        </RivuzeText>
        {badgeCount > 0 && (
          <RivuzeText style={styles.badges}>
            {getString('singles_static_in_progress_completion_badges', { count: badgeCount })}
          </RivuzeText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  words: { gap: rivuzeSpacing.tiny, padding: rivuzeSpacing.outsideGutter },
  kind: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.core800 },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText },
  badges: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800 },
});
