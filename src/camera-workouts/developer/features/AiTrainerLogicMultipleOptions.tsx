import { useState } from 'react';

import { changeSequencingConfig } from '#camera-workouts/trainer';
import { RivuzeListItem } from '#ui/lists';

import { AiTrainerLogicModal } from './AiTrainerLogicModal';

/** What is changed holds at once, and until the application ends. */
export function AiTrainerLogicMultipleOptions({ label }: { label: string }) {
  const [isOpen, setIsOpen] = useState(false);
  // The configuration isn't React's, so each change draws it anew.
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
