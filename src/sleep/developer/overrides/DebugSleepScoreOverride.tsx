import { RivuzeListItemToggle } from '#ui/lists';

import { useDebugSleepScoreOverrides } from '../../data/summary';

export function DebugSleepScoreOverride() {
  const [override, setOverride] = useDebugSleepScoreOverrides();

  return (
    <RivuzeListItemToggle
      name="Sleep Score Feature Status"
      description="Unavailable while this is on"
      value={override.type === 'unavailable'}
      onValueChange={(isOn) => setOverride({ type: isOn ? 'unavailable' : 'no-override' })}
    />
  );
}
