import { useState } from 'react';

import { AiwLogger } from '#camera-workouts/vocabulary';
import { describeError } from '#platform/utilities';
import { RivuzeSecondaryButton } from '#ui/second-generation';

import { DeveloperRows } from '../rows/DeveloperRows';
import { AiTrainerLogicMultipleOptions } from './AiTrainerLogicMultipleOptions';
import { CacheSection } from './CacheSection';
import { OptionPickerRow, ToggleRow, WorkoutMapRow } from './OptionRows';
import {
  DELEGATE,
  LIMITS,
  MOCK_CAM_FILM,
  NUMBERS,
  PREVIEW,
  resetOptions,
  TOGGLES,
  UPLOAD_FILMS,
} from './options';

/** All options of camera workouts for testers. */
export function FeatureList() {
  const [isResetting, setIsResetting] = useState(false);
  // The rows only read their options when they are first drawn, so a reset creates them again.
  const [resets, setResets] = useState(0);

  async function reset() {
    setIsResetting(true);
    try {
      await resetOptions();
    } catch (error) {
      AiwLogger.error(`The options can't be reset: ${describeError(error)}`);
    }
    setResets(resets + 1);
    setIsResetting(false);
  }

  return (
    <>
      <CacheSection />
      <DeveloperRows key={resets}>
        {[...TOGGLES, UPLOAD_FILMS].map((option) => (
          <ToggleRow key={option.label} option={option} />
        ))}
        <OptionPickerRow {...MOCK_CAM_FILM} />
        <OptionPickerRow {...PREVIEW} />
        <OptionPickerRow {...DELEGATE} />
        {LIMITS.map((limit) => (
          <OptionPickerRow key={limit.option.label} {...limit} />
        ))}
        {NUMBERS.map((number) => (
          <OptionPickerRow key={number.option.label} {...number} />
        ))}
        <WorkoutMapRow />
        <AiTrainerLogicMultipleOptions label="Trainer logic" />
      </DeveloperRows>
      <RivuzeSecondaryButton
        title="Reset all options"
        isLoading={isResetting}
        onPress={() => void reset()}
      />
    </>
  );
}
