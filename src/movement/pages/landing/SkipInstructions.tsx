import { useCallback, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { useStoreSelector } from '#core/store';
import { useAsyncLoader } from '#platform/loading';
import { isKnownToBeOffline } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, minTouchSize, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import {
  isProgramSkipped,
  recommendationActions,
  storeRecommendedSetSkipInstructionsState,
  toSkipKey,
} from '../../assessments/correctives';
import { log } from '../../base/log';
import type { SessionDataResult } from '../../base/records';
import { showNetworkErrorToast } from '../../base/toasts';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { braskLocalization } from '../../strings';
import { BraskCheckbox } from './BraskCheckbox';

const { getString } = braskLocalization;

/** Whether the sets play without their introductions. Undefined until the choice has been read. */
function useSkipInstructions(newest: SessionDataResult) {
  const { recommendedSets } = newest.sessionSummary;
  const programId = toSkipKey(recommendedSets);
  const [isChanging, setIsChanging] = useState(false);
  const { value: isSkipped, reloadWithoutSpinner } = useAsyncLoader(
    useCallback(() => isProgramSkipped(programId), [programId]),
  );

  async function store(skip: boolean) {
    log.debug(`Skip Correctives: ${skip}`);
    // The change needs other films, and so a network.
    if (await isKnownToBeOffline()) {
      showNetworkErrorToast();
      return;
    }
    braskAnalyticsEventLogger.logAnalyticsEvent(
      skip
        ? 'brask_skip_corrective_exercise_instructions'
        : 'brask_unskip_corrective_exercise_instructions',
      { correctiveProgramId: programId },
    );
    await storeRecommendedSetSkipInstructionsState(recommendedSets, skip);
    reloadWithoutSpinner();
    await recommendationActions.loadCorrectiveExercisesAndMedia([newest]);
  }

  async function change(skip: boolean) {
    setIsChanging(true);
    await store(skip);
    setIsChanging(false);
  }

  return { isSkipped, isChanging, change };
}

export function SkipInstructions({ newest }: { newest: SessionDataResult }) {
  const { isSkipped = false, isChanging, change } = useSkipInstructions(newest);
  const isLoading = useStoreSelector(
    ({ braskDomain }) => braskDomain?.recommendations.isCorrectiveExercisesLoading ?? false,
  );
  const isDisabled = isLoading || isChanging;
  const onPress = () => void change(!isSkipped);

  return (
    <Pressable
      role="checkbox"
      aria-checked={isSkipped}
      aria-label={getString('play_without_intros_checkbox')}
      disabled={isDisabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <BraskCheckbox selected={isSkipped} disabled={isDisabled} onPress={onPress} />
      <RivuzeText style={styles.text}>{getString('play_without_intros')}</RivuzeText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    minHeight: minTouchSize,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  pressed: { opacity: disabledOpacity },
  text: { ...rivuzeFontsV2.base, flex: 1 },
});
