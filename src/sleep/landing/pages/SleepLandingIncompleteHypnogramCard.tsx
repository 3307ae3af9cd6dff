import { OrvelSolvyDeviceType } from '#connectivity/accessory';

import type { SleepSourceAttributes } from '../../data/summary';
import { HelpSheetContentBand, HelpSheetContentBedsideIncompleteHypnogram } from '../figures';
import { SleepLandingTroubleshootingRowMessageBase } from '../graphs';

/** Says that stages are missing, and why that happens with the device that recorded the night. */
export function SleepLandingIncompleteHypnogramCard(props: {
  sourceAttribute?: SleepSourceAttributes;
  isSimplifiedSleep: boolean;
}) {
  const { sourceAttribute: source } = props;
  const isBedside = source?.type === 'Device' && source.deviceTypeId === OrvelSolvyDeviceType;

  return (
    <SleepLandingTroubleshootingRowMessageBase
      testID="sleep-incomplete-hypnogram"
      titleLoc={
        props.isSimplifiedSleep
          ? 'sleep_incomplete_hypnogram_card_text_simplified'
          : 'sleep_incomplete_hypnogram_card_text'
      }
      help={{
        linkLoc: 'sleep_nodata_card_learn_more',
        Content: isBedside ? HelpSheetContentBedsideIncompleteHypnogram : HelpSheetContentBand,
      }}
    />
  );
}
