import { useState } from 'react';

import { changeSequencingConfig } from '#camera-workouts/trainer';
import { RivuzeListItem } from '#ui/lists';

import { AiTrainerLogicModal } from './AiTrainerLogicModal';

/** Changes settings of the trainer. They apply at once, until the application ends. */
export function AiTrainerLogicMultipleOptions({ label }: { label: string }) {
  const [isOpen, setIsOpen] = useState(false);
  // The configuration isn't part of React's state, so this redraws after each change.
  const [, countChange] = useState(0);
  return (
    <>
      <RivuzeListItem name={label} onPress={() => setIsOpen(!isOpen)} />
      <AiTrainerLogicModal
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        onChange={(value, cueType, settingName) => {
          changeSequencingConfig(cueType, { [settingName]: value });
          countChange((count) => count + 1);
        }}
      />
    </>
  );
}
