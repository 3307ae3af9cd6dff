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
 * The camera is on from when the view is shown until a command or an error turns it off. Another `key`
 * starts anew. What isn't reported when the view goes never is: its files lie in the directory.
 */
export interface TwirlViewProps extends TwirlSettings {
  ref?: Ref<TwirlViewHandle>;
  /** On every change. */
  onFeedback?: (feedback: TwirlFeedback) => void;
  onFrame?: (frame: TwirlFrame) => void;
  /** Once, some time after the pose was found. */
  onExposureAdjustment?: (adjustment: TwirlExposureAdjustment) => void;
  /** Each film, when it has ended. */
  onVideo?: (video: TwirlVideo) => void;
  /** Before the film of the turn. */
  onTurnEnd?: () => void;
  /** The camera is off from then on. */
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
