import { useState } from 'react';

import { RivuzeButtonTextStandard } from '#ui/buttons';

interface SaveButtonProps {
  title: string;
  /** Answers whether it has worked. */
  save: () => Promise<boolean>;
  onSaved: () => void;
  testID?: string;
}

export function SaveButton({ title, save, onSaved, testID }: SaveButtonProps) {
  const [isSaving, setIsSaving] = useState(false);

  async function press() {
    setIsSaving(true);
    const isSaved = await save();
    setIsSaving(false);
    if (isSaved) onSaved();
  }

  return (
    <RivuzeButtonTextStandard
      title={title}
      disabled={isSaving}
      testID={testID}
      onPress={() => void press()}
    />
  );
}
