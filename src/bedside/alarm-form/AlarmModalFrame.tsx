import { useState, type ReactNode } from 'react';

import type { Endpoint } from '#bedside/alarms';
import type { AlarmTone } from '#bedside/contract';
import { RivuzeFullScreenModal } from '#ui/sheets';

export interface AlarmModalProps {
  endpoint: Endpoint;
  isVisible: boolean;
  onCloseTouch: () => void;
  /** The device's default tone, if it's known. */
  defaultTone?: AlarmTone;
}

export interface SavingState {
  isSaving: boolean;
  setIsSaving: (isSaving: boolean) => void;
}

interface AlarmModalFrameProps extends Pick<AlarmModalProps, 'isVisible' | 'onCloseTouch'> {
  title: string;
  /** The form, which is mounted again each time the sheet opens. */
  children: (saving: SavingState) => ReactNode;
}

/**
 * The sheet around an alarm's form. It can't be closed while something is saved, so that the person
 * sees the result.
 */
export function AlarmModalFrame(props: AlarmModalFrameProps) {
  const [isSaving, setIsSaving] = useState(false);

  return (
    <RivuzeFullScreenModal
      visible={props.isVisible}
      title={props.title}
      onCloseTouch={() => {
        if (!isSaving) props.onCloseTouch();
      }}
    >
      {props.children({ isSaving, setIsSaving })}
    </RivuzeFullScreenModal>
  );
}
