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
   * Gets the text without the blanks that keyboards add after a suggested word. Tells whether the
   * change went through. If not, the person has been told why, and the sheet keeps the text.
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
    // While the sheet slides out, it still shows what was typed.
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
      // The sheet stays until the service has answered, so that a refused text isn't lost.
      dismissible={!isBusy}
      onCloseTouch={closeBottomSheet}
      dismissKeyBoardOnClose
      footer={
        <RivuzeDefaultButton
          testID={`${testID}-submit`}
          style="primary"
          size="large"
          title={submitButtonText}
          disabled={entry === ''}
          // A screen reader says that there is a button, and that it can't be pressed yet.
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
