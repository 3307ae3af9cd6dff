import { enumOf } from '#platform/utilities';

/**
 * The conditions that make an exercise harder or easier. The names are part of uploaded records, so
 * their spelling can't change.
 */
export const AdaptionAlgoRule = enumOf([
  'AllRepsSevZeroHead',
  'AllRepsSevZeroHeels',
  'AllRepsSevZeroHips',
  'AllRepsSevZeroHipsAboveLine',
  'AllRepsSevZeroHipsBelowLine',
  'AllRepsSevZeroIncompleteDescents',
  'AllRepsSevZeroKnee',
  'AllRepsSevZeroRoundedBack',
  'AllRepsSevZeroShoulders',
  'AllRepsSevZeroTorso',
  'AllRepsAboveSevOneKnee',
  'AllRepsBelowSevTwoIncompleteReach',
  'AllRepsBelowSevTwoTorso',
  'allRepsBelowSevTwoFeetTooClose',
  'allRepsBelowSevTwoHipsToHigh',
  'AllRepsSevThreeIncompleteDescent',
  'AtLeasetOneSevThreeHips',
  'AtLeastOneSevThreeHead',
  'AtLeastOneAboveSevOneHeels',
  'AtLeastOneAboveSevOneIncompleteDescent',
  'NumAboveSevOneHipsGraterThanFiftyPercentReps',
  'NumAboveSevOneHipsAboveLineGraterThanFiftyPercentReps',
  'NumAboveSevOneHipsBelowLineGraterThanFiftyPercentReps',
  'NumAboveSevOneIncompleteReachGraterThanNinetyPercentReps',
  'NumAboveSevOneRoundedBackGraterThanNinetyPercentReps',
  'NumAboveSevOneTorsoGraterThanTenPercentReps',
  'NumAboveSevThreeTorsoGraterThanTenPercentReps',
  'NumAboveSevTwoIncompleteDescentGraterThanFortyPercentReps',
  'NumSevThreeFeetTooCloseGraterThanSixtyPercentReps',
  'NumSevThreeHipsBelowLineGraterThanFiftyPercentReps',
  'NumSevThreeHipsToHighGraterThanSixtyPercentReps',
  'NumSevThreeIncompleteDescentGraterThanFiftyPercentReps',
  'NumSevThreeShouldersGraterThanFiftyPercentReps',
  'NumSevZeroFeetTooCloseGraterThanSixtyPercentReps',
  'NumSevZeroHipsToHighGraterThanSixtyPercentReps',
]);
export type AdaptionAlgoRule = keyof typeof AdaptionAlgoRule;
