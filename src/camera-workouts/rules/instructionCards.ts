// Which cards show before a workout.

import { areWorkoutPreconditionsSatisfied, type RAiwState } from '#camera-workouts/slice';
import { SetupPrecondition, type InstructionCard } from '#camera-workouts/vocabulary';

export interface InstructionCardsWanted {
  loadCameraPermissionPage: boolean;
  loadMirroringGuide: boolean;
  /** Whether the person has left the leveler to read the instructions again. */
  returnToSetupInstructions?: boolean;
  /** Whether the person has trained before. */
  showOnlyMandatoryInstructions?: boolean;
  /**
   * Whether to skip the check of the phone, and the card for phones that aren't supported. False
   * only skips the check.
   */
  skipCompatabilityCheck?: boolean;
}

/** The cards in their order. */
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

/**
 * Whether there is no video for newcomers. Until the first clips are found, it may still come.
 * Check-ins have none.
 */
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

/** Whether to skip a card. Call this before each one is shown. */
export const shouldSkipNextPage = (card: InstructionCard, state: RAiwState): boolean =>
  IS_PASSED_OVER[card](state);

/** Whether a workout begins with the leveler, as all cards would be skipped. */
export const shouldSkipSetupPages = (state: RAiwState): boolean =>
  getInstructionsArrayWithMandatoryCards({
    loadCameraPermissionPage: true,
    loadMirroringGuide: true,
    showOnlyMandatoryInstructions: !state.profileState.isFirstTimeUser,
  }).every((card) => shouldSkipNextPage(card, state));
