import { getLatestTrackingId } from '../../common';
import { VbcAnalyticsPixel } from '../../common/views';

/** Reports once that the capture shows this error. */
export function CaptureErrorPixel({ errorType }: { errorType: string }) {
  return (
    <VbcAnalyticsPixel
      trackName="vbc_capture_error"
      attributes={{ errorType, vbcTrackingSession: getLatestTrackingId() }}
    />
  );
}
