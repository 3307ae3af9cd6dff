// The cards before a workout.

import { areWorkoutPreconditionsSatisfied, type RAiwState } from '#camera-workouts/slice';
import { SetupPrecondition, type InstructionCard } from '#camera-workouts/vocabulary';

export interface InstructionCardsWanted {
  loadCameraPermissionPage: boolean;
  loadMirroringGuide: boolean;
  /** The leveler was left to read them again. */
  returnToSetupInstructions?: boolean;
  /** The person has trained before. */
  showOnlyMandatoryInstructions?: boolean;
  /** False still tells that a phone isn't supported. */
  skipCompatabilityCheck?: boolean;
}

/** In their order. */
export function getInstructionsArrayWithMandatoryCards({
  loadCameraPermissionPage,
  loadMirroringGuide,
  returnToSetupInstructions = false,
  showOnlyMandatoryInstructions = false,
  skipCompatabilityCheck,
}: InstructionCardsWanted): InstructionCard[] {
  const isWanted: Readonly<Record<InstructionCard, boolean>> = {
    CAMERA: loadCameraPermissionPage,
    MIRRORING: loadMirroringGuide && !returnToSetupInstructions,
    FTUE_VIDEO: !showOnlyMandatoryInstructions && !returnToSetupInstructions,
    DEVICE_CHECK: skipCompatabilityCheck === undefined,
    UNSUPPORTED_DEVICE: skipCompatabilityCheck !== true,
    FTUE_CHECKLIST: !showOnlyMandatoryInstructions,
    LOADING_DATA: !returnToSetupInstructions,
  };
  return CARDS.filter((card) => isWanted[card]);
}

const CARDS: readonly InstructionCard[] = [
  'CAMERA',
  'MIRRORING',
  'FTUE_VIDEO',
  'DEVICE_CHECK',
  'UNSUPPORTED_DEVICE',
  'FTUE_CHECKLIST',
  'LOADING_DATA',
];

/** Until the first clips are found, the film may still come. A check-in has none. */
const isFilmMissing = ({ experienceState: { waiPreconditions, workoutProperties } }: RAiwState) =>
  !workoutProperties.ftueVideo &&
  waiPreconditions[SetupPrecondition.INITIAL_ASSETS_RESOLVED] === true;

const IS_PASSED_OVER: Readonly<Record<InstructionCard, (state: RAiwState) => boolean>> = {
  CAMERA: ({ generalState }) => generalState.cameraPermissionStatus === 'granted',
  MIRRORING: ({ profileState }) => !profileState.showMirroringGuide,
  FTUE_VIDEO: (state) => state.generalState.isDeviceCompatible === false || isFilmMissing(state),
  DEVICE_CHECK: ({ generalState }) => generalState.isDeviceCompatible !== undefined,
  UNSUPPORTED_DEVICE: ({ generalState }) => generalState.isDeviceCompatible === true,
  FTUE_CHECKLIST: () => false,
  LOADING_DATA: ({ experienceState }) => areWorkoutPreconditionsSatisfied(experienceState),
};

/** Ask before a card is shown. */
export const shouldSkipNextPage = (card: InstructionCard, state: RAiwState): boolean =>
  IS_PASSED_OVER[card](state);

/** Whether a workout begins with the leveler: each card would be passed over. */
export const shouldSkipSetupPages = (state: RAiwState): boolean =>
  getInstructionsArrayWithMandatoryCards({
    loadCameraPermissionPage: true,
    loadMirroringGuide: true,
    showOnlyMandatoryInstructions: !state.profileState.isFirstTimeUser,
  }).every((card) => shouldSkipNextPage(card, state));
