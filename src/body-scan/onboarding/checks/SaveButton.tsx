import { useState } from 'react';

import { RivuzePrimaryButton } from '#ui/second-generation';

interface SaveButtonProps {
  title: string;
  /** Saves the value. Tells whether that has worked. */
  save: () => Promise<boolean>;
  onSaved: () => void;
  testID?: string;
}

export function SaveButton({ title, save, onSaved, testID }: SaveButtonProps) {
  const [isSaving, setIsSaving] = useState(false);

  async function press() {
    setIsSaving(true);
    // Once it's saved, the button takes no press while its screen goes.
    if (await save()) onSaved();
    else setIsSaving(false);
  }

  return (
    <RivuzePrimaryButton
      title={title}
      isLoading={isSaving}
      testID={testID}
      onPress={() => void press()}
    />
  );
}
