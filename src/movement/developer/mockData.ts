import { type Exercise, ExerciseGroupType, MeasurmentType } from '#movement/for-workouts';

import type { FullCorrectiveSet, SessionDataResult } from '../base/records';

const MOCK_EXERCISE: Exercise = {
  title: 'Mock exercise',
  type: 'Mock',
  subtype: 'Front',
  measurement: {
    type: MeasurmentType.TIME_BASED,
    typeData: { countdownStartMilliSecs: 2000, durationMilliSecs: 9000 },
  },
  instructionVideos: [{ id: 'mock-introduction' }],
  captureVideo: { id: 'mock-film' },
};

export const FULL_CORRECTIVE_EXERCISES_MOCK: FullCorrectiveSet = {
  id: '1',
  title: 'mock reccomendations',
  type: ExerciseGroupType.CORRECTIVE,
  exerciseIds: ['mock-exercise-1', 'mock-exercise-2'],
  exercises: [MOCK_EXERCISE, MOCK_EXERCISE],
};

export const SESSION_DATA_RESULTS_MOCK: readonly SessionDataResult[] = [
  {
    id: 'mockdata-1111-2222-3333-qwer5678uiop',
    version: 1,
    startTime: '2025-06-12T12:00:00.000Z',
    dayString: '2025-06-12',
    sessionSummary: {
      totalScore: 64,
      fitnessMetricsScores: { mobility: 58, stability: 71, posture: 63 },
      bodyRegionsScores: {
        upperStability: 74,
        hipsStability: 66,
        trunkStability: 81,
        lowerStability: 63,
        upperMobility: 52,
        hipsMobility: 49,
        lowerMobility: 73,
      },
      recommendedSets: [],
      recommendedWorkoutSets: [],
    },
  },
];
