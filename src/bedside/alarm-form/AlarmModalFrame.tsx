import { useState, type ReactNode } from 'react';

import type { Endpoint } from '#bedside/alarms';
import type { AlarmTone } from '#bedside/contract';
import { RivuzeFullScreenModal } from '#ui/sheets';

export interface AlarmModalProps {
  endpoint: Endpoint;
  isVisible: boolean;
  onCloseTouch: () => void;
  /** The device's own, if it's known. */
  defaultTone?: AlarmTone;
}

export interface SavingState {
  isSaving: boolean;
  setIsSaving: (isSaving: boolean) => void;
}

interface AlarmModalFrameProps extends Pick<AlarmModalProps, 'isVisible' | 'onCloseTouch'> {
  title: string;
  /** Drawn anew each time it opens. */
  children: (saving: SavingState) => ReactNode;
}

/** Stays open while something is saved: the person has to hear how that ends. */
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
