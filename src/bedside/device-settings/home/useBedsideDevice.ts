import { useCallback, useReducer, useState } from 'react';

import { useAlarmsRegistration } from '#bedside/alarms';
import { useAsyncLoader } from '#platform/loading';

import {
  DeviceUnreadError,
  findDevice,
  loadDevice,
  refreshDevice,
  type BedsideDevice,
} from './loadDevice';

type Step =
  | 'loading'
  /** The account's devices can't be read. */
  | 'unreadable'
  | 'noDevice'
  | 'ready';

/** The bedside device whose settings are shown, with all that they show of it. */
export function useBedsideDevice() {
  const registration = useAlarmsRegistration();
  const { status, value: record, reload } = useAsyncLoader(findDevice);
  const [detailed, setDetailed] = useState<BedsideDevice>();
  const parts = useAsyncLoader(
    useCallback(
      async () => record && loadDevice(registration, record, setDetailed),
      [registration, record],
    ),
  );
  const isComplete = parts.status === 'success';
  const { value: fresh } = useAsyncLoader(
    useCallback(
      async () => (record && isComplete ? refreshDevice(record) : undefined),
      [record, isComplete],
    ),
  );
  /** The person has read that something is missing. */
  const [isEnough, goOn] = useReducer(() => true, false);

  function findStep(): Step {
    if (status === 'error') return 'unreadable';
    if (!record) return status === 'loading' ? 'loading' : 'noDevice';
    // Which rows there are depends on its details. Each row waits for its own value.
    return detailed || parts.status !== 'loading' ? 'ready' : 'loading';
  }

  return {
    step: findStep(),
    device: fresh ?? detailed ?? record,
    /** Its settings may still come. */
    isLoading: parts.status === 'loading',
    /** Something of it couldn't be read, and the person has yet to hear of it. */
    isIncomplete: parts.status === 'error' && !isEnough,
    /** What is missing of it. */
    unread: parts.error instanceof DeviceUnreadError ? parts.error.unread : 'all',
    tryAgain: reload,
    goOn,
  };
}
