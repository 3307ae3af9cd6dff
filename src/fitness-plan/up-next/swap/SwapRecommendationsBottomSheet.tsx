import { Fragment } from 'react';
import { StyleSheet } from 'react-native';

import { fgsClient, isCachedPfpVersionBefore } from '#fitness-plan/base';
import type { WorkoutCardData } from '#fitness-plan/data';
import { getString } from '#fitness-plan/strings';
import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { UpNextComponentSeparator } from '../cards/UpNextComponentSeparator';
import { UpNextWorkoutComponentSmall } from '../cards/UpNextWorkoutComponentSmall';

interface SwapRecommendationsBottomSheetProps {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  /** Asks for other recommendations after one of these was taken. */
  updateRecommendations: () => void;
  recommendationsCardsData: readonly WorkoutCardData[];
  /** The id of the recommendation set, and from "BETA 2" on of the recommendation. */
  recommendationsSetId: string;
}

/** Shows workouts that can replace a recommended one. */
export function SwapRecommendationsBottomSheet(props: SwapRecommendationsBottomSheetProps) {
  const { recommendationsCardsData: alternatives, setVisible } = props;
  const width = useSafeWindowDimensions().width - 2 * rivuzeSpacing.base;

  function finishChoice() {
    setVisible(false);
    if (fgsClient.getCachedMajorPfpVersion() === 'BETA 1') props.updateRecommendations();
  }

  return (
    <RivuzeBottomSheet
      visible={props.isVisible}
      onCloseTouch={() => setVisible(false)}
      title={getString(
        isCachedPfpVersionBefore('BETA 3')
          ? 'swap_bottom_sheet_header'
          : 'change_bottom_sheet_header',
      )}
    >
      <RivuzeText style={styles.subtitle}>
        {getString('swap_bottom_sheet_subheader', { WORKOUTS_NUMBER: alternatives.length })}
      </RivuzeText>
      {alternatives.map((cardData, index) => (
        <Fragment key={`pfp-swap-workout-${index}`}>
          {index > 0 && <UpNextComponentSeparator />}
          <UpNextWorkoutComponentSmall
            cardData={cardData}
            recommendationsSetId={props.recommendationsSetId}
            width={width}
            onWorkoutPress={finishChoice}
          />
        </Fragment>
      ))}
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  subtitle: {
    ...rivuzeFontsV2.small,
    marginBottom: rivuzeSpacing.base,
    color: rivuzeColorsV2.core700,
    textAlign: 'center',
  },
});
