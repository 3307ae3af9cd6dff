import { aiwActionCreators } from '#camera-workouts/slice';
import { dispatch } from '#core/store';
import { simulatedPhone } from '#simulator/phone';

const { angle, appState, call, interruptions, network, person } = simulatedPhone;

const after = (seconds: number, happens: () => void) => void setTimeout(happens, 1000 * seconds);

let comingBack: ReturnType<typeof setTimeout> | undefined;

/** What can interrupt a workout, and how it ends. Needs fake timers. */
export const INTERRUPTIONS: Readonly<Record<string, () => void>> = {
  'a call that is declined'() {
    call.ring();
    after(2, call.decline);
  },
  'a call that is answered'() {
    call.ring('audio first');
    after(1, call.answer);
    after(3, call.hangUp);
  },
  'an alarm'() {
    interruptions.soundAlarm();
    after(2, interruptions.stopAlarm);
  },
  'another application'() {
    appState.set('background');
    after(2, () => appState.set('active'));
  },
  'a dead spot'() {
    network.goOffline();
    after(3, network.goOnline);
  },
  'a phone that falls': angle.fall,
  'a doorbell'() {
    person.stand('gone');
    // If the person is called away again, the time starts anew.
    clearTimeout(comingBack);
    comingBack = setTimeout(person.obey, 20_000);
  },
  'a touch': () => dispatch(aiwActionCreators.setIsScreenTapped(true)),
};
