import { useState, type ReactNode } from 'react';

import { activityLocalization } from '#activity/strings';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';

interface WheelSheetProps<Value> {
  visible: boolean;
  title: string;
  value: Value;
  onDone: (value: Value) => void;
  onClose: () => void;
  children: (draft: Value, setDraft: (draft: Value) => void) => ReactNode;
}

/** A sheet with wheels. Changes only count after "Done". */
export function WheelSheet<Value>(props: WheelSheetProps<Value>) {
  const { visible, value } = props;
  const [draft, setDraft] = useState(value);
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setDraft(value);
  }

  return (
    <RivuzeBottomSheet
      visible={visible}
      title={props.title}
      onCloseTouch={props.onClose}
      footer={
        <RivuzeDefaultButton
          style="primary"
          title={activityLocalization.getString('new_activity_picker_done')}
          onPress={() => props.onDone(draft)}
        />
      }
    >
      {props.children(draft, setDraft)}
    </RivuzeBottomSheet>
  );
}
