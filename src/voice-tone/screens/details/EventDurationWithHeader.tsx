import {
  createNumberLockupFormatPropsDurationHrMinSecOrHMS,
  createNumberLockupFormatPropsEmpty,
  RivuzeHeroSecondaryMetric,
} from '#ui/numbers';

import { vbmL10n } from '../../strings';

interface EventDurationWithHeaderProps {
  /** The duration in milliseconds. */
  eventDuration?: number;
  hideDuration?: boolean;
  testID?: string;
}

export function EventDurationWithHeader({
  eventDuration,
  hideDuration = false,
  testID,
}: EventDurationWithHeaderProps) {
  const isShown = eventDuration !== undefined && !hideDuration;
  return (
    <RivuzeHeroSecondaryMetric
      metricLabel={vbmL10n.getString('vbm_time_utils_duration')}
      numberLockupFormatProps={
        isShown
          ? createNumberLockupFormatPropsDurationHrMinSecOrHMS(eventDuration)
          : createNumberLockupFormatPropsEmpty()
      }
      numberLockupSize={isShown ? 'large' : undefined}
      testID={testID}
    />
  );
}
