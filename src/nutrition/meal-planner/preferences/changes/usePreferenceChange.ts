import { useState } from 'react';
import { v4 as uuid } from 'uuid';

import { logNutritionStandardizedEvent } from '#nutrition/base';
import type { PreferenceType, PreferenceUpdate } from '#nutrition/client';
import {
  convertPrefKeytoSnakeCase,
  generateStartEventForUpdateEatingPreferencesWorkflow,
} from '#nutrition/eating-styles';

import { tellFailure } from '../../menu/tellFailure';
import { changePreference } from './changePreference';

/** Handles the change of one preference, from the press on its row to its new value. */
export function usePreferenceChange(key: PreferenceType, onChanged: () => void) {
  const [workflowInstanceId, setWorkflowInstanceId] = useState('');
  const [isStoring, setIsStoring] = useState(false);

  return {
    isStoring,
    begin() {
      const id = uuid();
      const eventId = `meal_planner_update_${convertPrefKeytoSnakeCase(key)}_start_workflow`;
      setWorkflowInstanceId(id);
      logNutritionStandardizedEvent(
        generateStartEventForUpdateEatingPreferencesWorkflow(id, eventId, key),
      );
    },
    /** Changes the preference, and reports failures itself. */
    async change(update: PreferenceUpdate) {
      setIsStoring(true);
      const isStored = await tellFailure(
        changePreference(update, workflowInstanceId),
        'change_preferences_failed',
      );
      setIsStoring(false);
      if (isStored) onChanged();
    },
  };
}
