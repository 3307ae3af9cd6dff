import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { dadeAnalyticsEventLoggerClient as analytics } from '#fitness-plan/base';
import { DadeResultsEducationBraskScoresBeta } from '#fitness-plan/pictures';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { getString } from '#fitness-plan/strings';
import { useSafeWindowDimensions } from '#ui/base';
import { IcoDoneWhite, IcoInfo } from '#ui/icons';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import {
  rivuzeColorsV2 as colors,
  rivuzeFontsV2 as fonts,
  rivuzeSpacing as spacing,
} from '#ui/tokens';

import {
  getMetricDetailsGoalBottomSheetAboutText,
  getResultsGoalBottomSheetAboutTextsArray,
  getResultsMovementBottomSheetHeadlineToInfoRangeMapArray,
} from './goalTexts';

export const CheckMarkIconWithText = ({ text }: { text: string }) => (
  <View style={styles.checked}>
    <View style={styles.disc}>
      <IcoDoneWhite width={CHECK_SIZE} height={CHECK_SIZE} color={colors.coreDark} />
    </View>
    <RivuzeText style={styles.checkedText}>{text}</RivuzeText>
  </View>
);

/** Explains what a movement score means. */
function MovementEducationContent() {
  const { width, height } = useSafeWindowDimensions();
  return (
    // With large text the sheet scrolls too, and on Android it would take all swipes.
    <ScrollView nestedScrollEnabled style={{ maxHeight: height - AROUND_SCORES.height }}>
      <View style={styles.picture}>
        <DadeResultsEducationBraskScoresBeta width={width - AROUND_SCORES.width} />
      </View>
      {getResultsMovementBottomSheetHeadlineToInfoRangeMapArray().map(({ headline, info }) => (
        <View key={headline} style={styles.range}>
          <RivuzeText style={styles.rangeHeadline}>{headline}</RivuzeText>
          <RivuzeText style={styles.rangeInfo}>{info}</RivuzeText>
        </View>
      ))}
    </ScrollView>
  );
}

/** A link that explains the figure of a goal. */
export function ResultsEducation({ goal }: { goal: OutcomeGoalTypeEnum }) {
  const [isSheetShown, setIsSheetShown] = useState(false);
  const aboutText = getMetricDetailsGoalBottomSheetAboutText(goal);

  const setShownAnd = (isShown: boolean, tell: (goal: string) => void) => () => {
    tell(goal);
    setIsSheetShown(isShown);
  };

  return (
    <>
      <RivuzeLinkButton
        icon={IcoInfo}
        text={aboutText}
        testID="about-goal-link"
        onPress={setShownAnd(true, analytics.logMoreInfoClickOnResultsPage)}
      />
      <RivuzeBottomSheetContent
        visible={isSheetShown}
        headline={aboutText}
        ctaButtonText={getString('metric_details_bottom_sheet_got_it')}
        ctaButtonTestId="skip-button"
        ctaButtonOnPress={setShownAnd(false, analytics.logResultsPageAboutMetricGotItClick)}
        onCloseTouch={setShownAnd(false, analytics.logResultsPageAboutMetricExitButtonClick)}
      >
        {goal === 'MOVE_BETTER' ? (
          <MovementEducationContent />
        ) : (
          getResultsGoalBottomSheetAboutTextsArray(goal).map((text) => (
            <CheckMarkIconWithText key={text} text={text} />
          ))
        )}
      </RivuzeBottomSheetContent>
    </>
  );
}

/** The space that the sheet needs besides the scores. */
const AROUND_SCORES = { width: 120, height: 300 };
const DISC_SIZE = 24;
const CHECK_SIZE = 16;

const styles = StyleSheet.create({
  checked: { flexDirection: 'row', gap: spacing.small, marginBottom: spacing.base },
  disc: {
    width: DISC_SIZE,
    height: DISC_SIZE,
    borderRadius: DISC_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brand300,
  },
  checkedText: { ...fonts.base, flex: 1, color: colors.coreDark },
  picture: { alignItems: 'center', marginBottom: spacing.base },
  range: { marginBottom: spacing.base },
  rangeHeadline: { ...fonts.h5, color: colors.coreDark },
  rangeInfo: { ...fonts.paragraphBase, color: colors.core800 },
});
