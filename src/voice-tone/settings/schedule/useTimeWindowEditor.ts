import { useContext, useMemo, useState } from 'react';

import type { AdcTimeWindow } from '#native';
import { createLogger, describeError, sleep } from '#platform/utilities';

import { UserSettings } from '../../data/band';
import { vbmCounterMetricsRecorder } from '../../features';
import { BatteryLifeEstimatorContext, useDaysOfUse } from './BatteryLifeEstimatorContext';
import {
  convertToAdcTimeWindows,
  DEFAULT_TIME_WINDOW,
  findScheduleFailure,
  getTotalAdcHours,
  MAX_TIME_WINDOW_COUNT,
  NEW_WINDOW,
  toEditedWindow,
  type EditedWindow,
} from './schedule';
import { useScheduleGate } from './useScheduleGate';

const log = createLogger('BatchTimeWindowPicker');

/** How long a spinner shows at least. */
const FAKE_SPINNER_DELAY_MS = 1000;

export interface TimeWindowEditorOptions {
  visible: boolean;
  windows: readonly AdcTimeWindow[];
  /** Whether to open with an additional window, if another is allowed. */
  isAdding?: boolean;
  /** Called with the windows that the band has accepted. */
  onSaveTimeWindows: (windows: AdcTimeWindow[]) => void;
}

function startWith({ windows, isAdding }: TimeWindowEditorOptions): EditedWindow[] {
  if (windows.length === 0) return [toEditedWindow(DEFAULT_TIME_WINDOW)];
  const stored = windows.map(toEditedWindow);
  return isAdding && stored.length < MAX_TIME_WINDOW_COUNT ? [...stored, NEW_WINDOW] : stored;
}

function recordHours(windows: AdcTimeWindow[]) {
  const hours = getTotalAdcHours(windows);
  const record = (kind: string, value: number) =>
    vbmCounterMetricsRecorder.recordCounter('VbmScheduledAdcHours', kind, value);
  record('totalCount', hours);
  record(`${hours}_to_${hours + 1}`, 1);
}

/** The windows that are being edited. They only count once the band has accepted them. */
export function useTimeWindowEditor(options: TimeWindowEditorOptions) {
  const { visible, onSaveTimeWindows } = options;
  const context = useContext(BatteryLifeEstimatorContext);
  const gate = useScheduleGate();
  const [edited, setEdited] = useState(() => startWith(options));
  const [saveState, setSaveState] = useState<'inProgress' | 'success' | 'failure' | null>(null);
  const [isIncomplete, setIsIncomplete] = useState(false);

  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    // The editor starts anew, unless its last save is still under way.
    if (visible && saveState !== 'inProgress') {
      setEdited(startWith(options));
      setSaveState(null);
    }
  }

  const failure = findScheduleFailure(edited);
  const windows = useMemo(() => convertToAdcTimeWindows(edited), [edited]);
  const daysOfUse = useDaysOfUse(failure ? undefined : windows, context.samplingFrequency);

  function change(next: EditedWindow[]) {
    setEdited(next);
    setSaveState(null);
  }

  async function send() {
    setSaveState('inProgress');
    await sleep(FAKE_SPINNER_DELAY_MS);
    log.info('Sending time windows to accessory...');
    try {
      await UserSettings.setAdcTimeWindows(windows);
    } catch (error) {
      setSaveState('failure');
      log.error(`Failed to send time windows to accessory: ${describeError(error)}`);
      return;
    }
    log.info('Sent time windows to accessory successfully...');
    context.setAdcTimeWindows(windows);
    context.setIsAllDayScheduleEnabled(false);
    setSaveState('success');
    recordHours(windows);
    onSaveTimeWindows(windows);
  }

  function save() {
    if (saveState === 'inProgress') return;
    if (failure === 'undefinedTimeWindowProperties') return setIsIncomplete(true);
    if (failure || !gate.passAndRecord('batch_update')) return;
    void send();
  }

  return {
    edited,
    failure,
    saveState,
    daysOfUse,
    gate,
    isIncomplete,
    dismissIncomplete: () => setIsIncomplete(false),
    set: (place: number, times: Partial<EditedWindow>) =>
      change(edited.map((window, index) => (index === place ? { ...window, ...times } : window))),
    add: () => change([...edited, NEW_WINDOW]),
    remove: (place: number) => change(edited.filter((_, index) => index !== place)),
    save,
  };
}
