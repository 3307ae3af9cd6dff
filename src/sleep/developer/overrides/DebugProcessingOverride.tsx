import { useDebugControlSyncState, type SheepSpinnerState } from '../../data/processing';
import { DebugChoice } from './DebugChoice';

const NO_OVERRIDE = { type: 'no-override' } as const;

const ended = (recalculationState: 'success' | 'internalError' | 'invalidInput') =>
  ({ type: 'NoSheep', recalculationState, isAsking: false }) as const;

const CHOICES: readonly { label: string; override: SheepSpinnerState | typeof NO_OVERRIDE }[] = [
  { label: 'No Overrides', override: NO_OVERRIDE },
  {
    label: 'Processing',
    override: { type: 'ShowSheep', reasons: [{ type: 'SheepPollingActivityReason' }] },
  },
  { label: 'Done', override: ended('success') },
  { label: 'Failed', override: ended('internalError') },
  { label: 'Refused the corrected times', override: ended('invalidInput') },
];

/** Whether the sleep screens think that nights are being worked out. */
export function DebugProcessingOverride() {
  const { override, setOverrideState } = useDebugControlSyncState();
  return (
    <DebugChoice
      title="Processing"
      choices={CHOICES}
      current={override ?? NO_OVERRIDE}
      onChoose={(chosen) => setOverrideState(chosen.type === 'no-override' ? undefined : chosen)}
    />
  );
}
