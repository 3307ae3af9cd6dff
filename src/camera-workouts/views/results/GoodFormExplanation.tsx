import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BIWorkflow, useEventLoggers } from '#camera-workouts/base';
import { aiwLocalization } from '#camera-workouts/strings';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeBulletPointList } from '#ui/lists';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { inCapitals } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const TITLE = aiwLocalization('CONGRATULATIONS_GOOD_FORM_EXPLANATION');
const POINTS = [
  aiwLocalization('CONGRATULATIONS_GOOD_FORM_EXPLANATION_P1'),
  aiwLocalization('CONGRATULATIONS_GOOD_FORM_EXPLANATION_P2'),
  aiwLocalization('CONGRATULATIONS_GOOD_FORM_EXPLANATION_P3'),
];

/** A link that explains what good form means. */
export function GoodFormExplanation() {
  const { analytics } = useEventLoggers();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);

  function open() {
    analytics.logInteraction(
      BIWorkflow.CONGRATULATION,
      'GOOD_FORM_EXPLANATION',
      'BUTTON',
      'TAP',
      'SHOW_EXPLANATION',
    );
    setIsOpen(true);
  }

  return (
    <>
      <RivuzeLinkButton
        size="small"
        accessibilityRole="link"
        accessibilityLabel={TITLE}
        text={inCapitals(TITLE)}
        onPress={open}
      />
      <RivuzeBottomSheet
        visible={isOpen}
        accessibilityLabel={TITLE}
        onCloseTouch={close}
        footer={
          <RivuzeButtonTextStandard
            title={aiwLocalization('CONGRATULATIONS_GOOD_FORM_GOT_IT')}
            testID="btn_got_it"
            onPress={close}
          />
        }
      >
        <View style={styles.content}>
          <RivuzeText role="heading" style={styles.title}>
            {TITLE}
          </RivuzeText>
          <RivuzeBulletPointList texts={POINTS} />
        </View>
      </RivuzeBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.small },
  title: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
});
