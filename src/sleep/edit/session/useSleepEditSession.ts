import { useRef, useState } from 'react';

import { toastApi } from '#ui/toasts';

import { sleepLocalization } from '../../strings';
import {
  logEditableSleepWorkflowEvent,
  logEditSleepModalSaveInteractionEvent,
} from '../editableSleepLogEvents';
import { manualSleepMetrics } from '../manualSleepMetrics';
import type { SleepEditSessionResult } from './editSleepSession';

type Request = () => Promise<SleepEditSessionResult>;

const TOAST_ID = 'sleep_landing_edit_session_sleep_save_success_toast';

const TIMEOUTS = {
  save: 'manualEditSleepSessionTimeoutInForegroundInternet',
  revert: 'manualRevertSleepSessionTimeoutInForegroundInternet',
} as const;

function showSuccessToast(): void {
  toastApi.showToast(
    {
      toastCategory: 'sleep',
      toastID: TOAST_ID,
      toastType: 'success',
      text: sleepLocalization.getString('sleep_landing_edit_session_sleep_save'),
    },
    { notificationCategory: 'sleep', notificationContentId: TOAST_ID, notificationDomain: 'Sleep' },
  );
}

/** A change on its way to the service, as `SleepEditSessionSheets` shows it. */
export function useSleepEditSession(workflowInstanceId: string, onSuccess?: () => void) {
  const [phase, setPhase] = useState<'ready' | 'loading' | 'networkError' | 'serverError'>('ready');
  const lastRequest = useRef<Request>(undefined);
  // A second press may come before the first one is drawn.
  const isUnderWay = useRef(false);

  async function send(request: Request): Promise<void> {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    lastRequest.current = request;
    setPhase('loading');
    const { type, editType } = await request();
    isUnderWay.current = false;

    if (type === 'success') {
      showSuccessToast();
      setPhase('ready');
      logEditableSleepWorkflowEvent(workflowInstanceId, 'server_updated');
      onSuccess?.();
    } else {
      if (type === 'serverError') {
        manualSleepMetrics.recordCounter(TIMEOUTS[editType], 'SuccessRate', 0);
      }
      logEditableSleepWorkflowEvent(workflowInstanceId, 'error');
      setPhase(type);
    }
    if (editType === 'save') {
      logEditSleepModalSaveInteractionEvent(workflowInstanceId);
      logEditableSleepWorkflowEvent(workflowInstanceId, 'save');
    }
  }

  return {
    phase,
    send,
    /** Sends the last request once more. */
    tryAgain: () => lastRequest.current && send(lastRequest.current),
    closeError: () => setPhase('ready'),
  };
}

export type SleepEditSession = ReturnType<typeof useSleepEditSession>;
