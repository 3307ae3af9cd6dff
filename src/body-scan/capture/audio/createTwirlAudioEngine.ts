import {
  createLogger,
  createRivuzeFiniteStateMachine,
  describeError,
  InvalidStateMachineTransitionError,
} from '#platform/utilities';

import type { FrameOrientation } from '../../common';
import {
  holdPose,
  playSound,
  playSoundsWithDuration,
  stopPlayingSound,
  vbcChime,
  vbcTurnBackwards,
  vbcTurnRight,
  vbcTurnRightAgain,
} from './sounds';

const log = createLogger('TwirlAudioEngine');

const chimeLengthMs = 1000;

/** The person's sides, by the frames that have come. */
type AudioState = 'silent' | 'APose' | 'side1' | 'back' | 'side2' | 'done';

export type AudioEvent = 'detecting' | 'countdown' | FrameOrientation;

/** Plays a sound. If that fails, the capture goes on without it. */
function hear(sound: Promise<void>): void {
  sound.catch((error: unknown) => log.error(`A sound has failed: ${describeError(error)}`));
}

const chime = () => hear(playSound(vbcChime));
const chimeThen = (soundFile: string) => () =>
  hear(
    playSoundsWithDuration([{ soundFile: vbcChime, durationMillis: chimeLengthMs }, { soundFile }]),
  );

/** Tells the person what to do next: each prompt once, whichever side they turn first. */
export function createTwirlAudioEngine(): (event: AudioEvent) => void {
  const machine = createRivuzeFiniteStateMachine<AudioState, AudioEvent>({
    initialState: 'silent',
    transitions: [
      { name: 'detecting', from: 'silent', to: 'silent' },
      {
        name: 'detecting',
        from: 'APose',
        to: 'silent',
        callback: () => hear(stopPlayingSound()),
      },
      { name: 'countdown', from: 'silent', to: 'APose', callback: () => hear(playSound(holdPose)) },
      { name: 'countdown', from: 'APose', to: 'APose' },
      { name: 'frontImage', from: 'APose', to: 'side1', callback: chimeThen(vbcTurnRight) },
      { name: 'leftImage', from: 'side1', to: 'back', callback: chimeThen(vbcTurnBackwards) },
      { name: 'rightImage', from: 'side1', to: 'back', callback: chimeThen(vbcTurnBackwards) },
      { name: 'backImage', from: 'back', to: 'side2', callback: chimeThen(vbcTurnRightAgain) },
      { name: 'leftImage', from: 'side2', to: 'done', callback: chime },
      { name: 'rightImage', from: 'side2', to: 'done', callback: chime },
    ],
  });

  return (event) => {
    try {
      machine.makeTransition(event);
    } catch (error) {
      if (!(error instanceof InvalidStateMachineTransitionError)) throw error;
      log.warn(`Received unexpected event(${event} in state(${machine.currentState()})`);
    }
  };
}
