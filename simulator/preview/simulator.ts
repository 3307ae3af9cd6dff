import {
  simulatedArtifacts,
  simulatedCloud,
  simulatedDataDelivery,
  simulatedExerciseCatalog,
  simulatedHealthData,
  simulatedHealthSessions,
  simulatedMealPlan,
  simulatedMovement,
  simulatedPresentation,
  simulatedProgramCatalog,
  simulatedPrograms,
  simulatedQuestionnaires,
  simulatedRecommendations,
  simulatedShoppingList,
  simulatedWorkoutIngestion,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { preparePhone } from './preparePhone';
import { simulatedApplication } from './simulatedApplication';
import { simulatedFeed } from './simulatedFeed';

/** Each of these is a global of the page, for journeys and for the browser's console. */
export const simulator = {
  preparePhone,
  simulatedApplication,
  simulatedArtifacts,
  simulatedCloud,
  simulatedDataDelivery,
  simulatedExerciseCatalog,
  simulatedFeed,
  simulatedHealthData,
  simulatedHealthSessions,
  simulatedMealPlan,
  simulatedMovement,
  simulatedPhone,
  simulatedPresentation,
  simulatedProgramCatalog,
  simulatedPrograms,
  simulatedQuestionnaires,
  simulatedRecommendations,
  simulatedShoppingList,
  simulatedWorkoutIngestion,
};

export type Simulator = typeof simulator;
