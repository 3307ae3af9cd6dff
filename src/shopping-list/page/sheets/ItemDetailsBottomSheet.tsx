import { useRef, useState } from 'react';

import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';

import { ItemTextInput } from './ItemTextInput';

interface ItemDetailsBottomSheetProps {
  title: string;
  /** The field's text each time the sheet opens. */
  defaultName?: string;
  visible: boolean;
  closeBottomSheet: () => void;
  /**
   * Without the blanks that keyboards leave behind a suggestion. Tells whether it went through. If
   * not, it says why, and the sheet keeps the text.
   */
  onSubmit: (text: string) => Promise<boolean>;
  submitButtonText: string;
  testID: string;
}

export function ItemDetailsBottomSheet({
  title,
  defaultName = '',
  visible,
  closeBottomSheet,
  onSubmit,
  submitButtonText,
  testID,
}: ItemDetailsBottomSheetProps) {
  const [text, setText] = useState(defaultName);
  const [isBusy, setIsBusy] = useState(false);
  const entry = text.trim();

  const [last, setLast] = useState({ visible, defaultName });
  if (last.visible !== visible || last.defaultName !== defaultName) {
    setLast({ visible, defaultName });
    // While it slides out, it still shows what was typed.
    if (visible) setText(defaultName);
  }

  // The second press of two in one frame comes before the button is drawn busy.
  const isSubmitting = useRef(false);
  async function submit() {
    if (isSubmitting.current || entry === '') return;
    isSubmitting.current = true;
    setIsBusy(true);
    const isDone = await onSubmit(entry).finally(() => {
      isSubmitting.current = false;
      setIsBusy(false);
    });
    if (isDone) closeBottomSheet();
  }

  return (
    <RivuzeBottomSheet
      testID={testID}
      title={title}
      visible={visible}
      // It stays until the answer is there: what was refused is still typed then.
      dismissible={!isBusy}
      onCloseTouch={closeBottomSheet}
      keyboardShouldPersistTaps="handled"
      dismissKeyBoardOnClose
      footer={
        <RivuzeDefaultButton
          testID={`${testID}-submit`}
          style="primary"
          size="large"
          title={submitButtonText}
          disabled={entry === ''}
          // A reader says that there is a button, and that it can't be pressed yet.
          accessible
          accessibilityState={{ disabled: entry === '' }}
          isLoading={isBusy}
          onPress={() => void submit()}
        />
      }
    >
      <ItemTextInput
        testID={`${testID}-name`}
        value={text}
        handleTextChange={setText}
        editable={!isBusy}
        onSubmitEditing={() => void submit()}
      />
    </RivuzeBottomSheet>
  );
}
