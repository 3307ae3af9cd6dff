import { domainState, type BaseServices } from '#camera-workouts/base';
import { assetUriOf } from '#camera-workouts/content';
import { getRoundCues, isMusicPaused } from '#camera-workouts/rules';
import {
  aiwActionCreators,
  getAiwState,
  getCurrentRound,
  type CatalogSound,
} from '#camera-workouts/slice';
import { dispatch } from '#core/store';

import type { AudioControl } from './AudioControl';
import { chooseRoundCuesToPlay } from './chooseRoundCuesToPlay';

interface Services extends Pick<BaseServices, 'logger' | 'statumState' | 'timeouts'> {
  audioControl: AudioControl;
}

/**
 * Plays the cues about the changes at the end of a round. The next round waits for them, so they
 * must always end.
 */
export function createAdaptiveCues(services: Services): void {
  const { audioControl, statumState, timeouts } = services;
  const log = services.logger.withTag('InteractiveAudio');
  /** The remaining cues. Undefined except at the end of a round. */
  let queue: readonly CatalogSound[] | undefined;
  let isPaused = false;
  let isCueLoaded = false;

  function finish() {
    queue = undefined;
    // If the workout has ended, there is no next round.
    if (domainState.value !== 'active') return;
    const sounds = JSON.stringify([...getAiwState().assets.sounds.keys()]);
    log.info(`Finished playing adaptive audio cues: ${sounds}`);
    dispatch(aiwActionCreators.adaptiveAudioCuesEnded());
  }

  function playAdaptiveAudioCues() {
    const [cue, ...others] = queue ?? [];
    if (!cue) return finish();
    const { filename: name, mediaId } = cue;
    const uri = assetUriOf(getAiwState().assets.sounds, mediaId);
    if (!uri || !audioControl.getAudioPlayerIfActive('Cues')) {
      log.error(`Adaptive audio cue asset not available: ${JSON.stringify(cue)}`);
      return finish();
    }

    log.info(`playing adaptive cue: ${name}`);
    isCueLoaded = true;
    audioControl.play('Cues', { uri, name, mediaId }, (isFinished) => {
      isCueLoaded = false;
      if (isFinished) {
        queue = others;
        return playAdaptiveAudioCues();
      }
      // The cue plays again after the interrupt.
      if (isPaused) return undefined;
      log.error(`adaptive cue ${name} was stopped`);
      return finish();
    });
  }

  function begin() {
    const { assets, experienceState } = getAiwState();
    const round = getCurrentRound(experienceState);
    const due = getRoundCues(experienceState);
    if (!round || !due) return;
    if (due === 'leaveOut') {
      log.info('Last round - not playing adaptive audio cues');
      return finish();
    }
    log.info('Start playing adaptive audio cues');
    const cues = assets.audioCollection.filter(({ audioFamily }) => audioFamily === 'adaptive_cue');
    queue = chooseRoundCuesToPlay(round, cues);
    if (!isPaused) playAdaptiveAudioCues();
  }

  statumState.subscribeWith(
    'audio.roundCues',
    ({ experienceState }) => getRoundCues(experienceState),
    (due) => {
      // This waits for the next turn, as the changes are only decided after the last exercise is
      // marked as done.
      if (due) timeouts.setTimeout('round cues', begin, 0);
    },
  );
  statumState.subscribeWith(
    'audio.cuesPause',
    ({ experienceState }) => isMusicPaused(experienceState),
    (next) => {
      isPaused = next;
      if (isPaused) return audioControl.pause('Cues');
      if (!queue) return undefined;
      if (!isCueLoaded) return playAdaptiveAudioCues();
      log.info('Resume playing adaptive audio cues');
      return audioControl.unpause('Cues');
    },
  );
}
