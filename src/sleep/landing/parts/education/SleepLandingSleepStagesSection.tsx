import { RivuzeBiometricList, type BiometricRow } from '#ui/lists';

import { sleepLocalization } from '../../../strings';

interface SleepLandingSleepStagesSectionProps {
  itemProps: readonly BiometricRow[];
  listTestId: string;
}

export function SleepLandingSleepStagesSection(props: SleepLandingSleepStagesSectionProps) {
  return (
    <RivuzeBiometricList
      testID={props.listTestId}
      headerTitle={sleepLocalization.getString('sleep_landing_sleep_stages_section_title')}
      itemProps={props.itemProps}
    />
  );
}
