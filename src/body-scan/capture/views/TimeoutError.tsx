import { ScrollView, StyleSheet, View } from 'react-native';

import { RivuzeButtonTextStandard, RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeBulletPointList } from '#ui/lists';
import { usePageInsets } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { VbcTitleHeader } from '../../common/views';
import { vbcLocalization } from '../../strings';
import { CaptureErrorPixel } from './CaptureErrorPixel';

interface TimeoutErrorProps {
  tryAgain: () => void;
  reviewSetup: () => void;
  /** Without this, the cross goes back. */
  cancel?: () => void;
}

/** Shown when nobody took the pose, or the turn took too long. */
export function TimeoutError({ tryAgain, reviewSetup, cancel }: TimeoutErrorProps) {
  const { bottom } = usePageInsets();

  return (
    <View style={styles.page}>
      <CaptureErrorPixel errorType="timeout" />
      <VbcTitleHeader title={vbcLocalization('vbc_twirl_timeout_title')} back={cancel} />
      {/* This scrolls only if large letters need more than the screen. */}
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.words}>
        <RivuzeText>{vbcLocalization('vbc_twirl_timeout_info1')}</RivuzeText>
        <RivuzeBulletPointList
          texts={[
            vbcLocalization('vbc_twirl_timeout_info2'),
            vbcLocalization('vbc_twirl_timeout_info3'),
            vbcLocalization('vbc_twirl_timeout_info4'),
          ]}
        />
      </ScrollView>
      <View style={[styles.buttons, { paddingBottom: bottom }]}>
        <RivuzeButtonTextStandard
          title={vbcLocalization('vbc_twirl_try_again')}
          testID="timeoutErrorTryAgain"
          onPress={tryAgain}
        />
        <RivuzeButtonTextTransparent
          title={vbcLocalization('vbc_twirl_timeout_review_instructions')}
          testID="timeoutErrorReviewInstructions"
          onPress={reviewSetup}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.primaryBackground },
  words: { gap: rivuzeSpacing.small, marginHorizontal: rivuzeSpacing.medium },
  buttons: { marginHorizontal: rivuzeSpacing.medium, marginBottom: rivuzeSpacing.large },
});
