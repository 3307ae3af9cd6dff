import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type {
  TwirlCommand,
  TwirlError,
  TwirlExposureAdjustment,
  TwirlFeedback,
  TwirlFrame,
  TwirlReport,
  TwirlSettings,
  TwirlVideo,
} from '#native';

export interface TwirlViewHandle {
  dispatch(command: TwirlCommand): void;
}

/**
 * The camera is on from the moment the view is mounted until a command or an error turns it off.
 * With another `key` it starts again. Results that weren't reported before the view is unmounted
 * never are, but their files are in the directory.
 */
export interface TwirlViewProps extends TwirlSettings {
  ref?: Ref<TwirlViewHandle>;
  /** Called whenever the feedback changes. */
  onFeedback?: (feedback: TwirlFeedback) => void;
  onFrame?: (frame: TwirlFrame) => void;
  /** Called once, some time after the pose was found. */
  onExposureAdjustment?: (adjustment: TwirlExposureAdjustment) => void;
  /** Called with each film when it has ended. */
  onVideo?: (video: TwirlVideo) => void;
  /** Called at the end of the turn, before its film arrives. */
  onTurnEnd?: () => void;
  /** Called after an error. The camera is off then. */
  onError?: (error: TwirlError) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function handOnReport(report: TwirlReport, props: TwirlViewProps): void {
  switch (report.kind) {
    case 'feedback':
      return props.onFeedback?.(report.feedback);
    case 'frame':
      return props.onFrame?.(report.frame);
    case 'exposure':
      return props.onExposureAdjustment?.(report.adjustment);
    case 'video':
      return props.onVideo?.(report.video);
    case 'turnEnd':
      return props.onTurnEnd?.();
    case 'error':
      return props.onError?.(report.error);
  }
}
