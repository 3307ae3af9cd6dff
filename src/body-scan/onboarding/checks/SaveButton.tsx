import { useEffect, useRef, useState } from 'react';

import { RivuzeButtonTextStandard } from '#ui/buttons';

interface SaveButtonProps {
  title: string;
  /** Answers whether it has worked. */
  save: () => Promise<boolean>;
  /** Not called for who has left meanwhile. */
  onSaved: () => void;
  testID?: string;
}

export function SaveButton({ title, save, onSaved, testID }: SaveButtonProps) {
  const [isSaving, setIsSaving] = useState(false);
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);

  async function press() {
    setIsSaving(true);
    const isSaved = await save();
    setIsSaving(false);
    if (isSaved && isShown.current) onSaved();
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
