import { getInterruptOverlay, isScreenKeptAwake } from '#camera-workouts/rules';
import { aiwStateOf } from '#camera-workouts/slice';
import { DomainStats } from '#camera-workouts/vocabulary';
import { useStoreSelector } from '#core/store';
import { useKeepAwake } from '#native/keep-awake';

import { InterruptScreen } from './InterruptScreen';
import { NetworkModal } from './NetworkModal';

/** Covers an interrupted workout. Otherwise it keeps the phone's screen on. */
export function InterruptOverlayController() {
  DomainStats.renderStats.count('InterruptOverlayController');
  const overlay = useStoreSelector((state) =>
    getInterruptOverlay(aiwStateOf(state).experienceState.interruptState.interruptType),
  );
  useKeepAwake(useStoreSelector((state) => isScreenKeptAwake(aiwStateOf(state).experienceState)));

  if (overlay === 'network') return <NetworkModal />;
  return overlay === 'controls' ? <InterruptScreen /> : null;
}
