import { type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeBulletPointList } from '#ui/lists';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { describeFailure } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { vbcLocalization, type VbcStringKey } from '../../strings';
import { CaptureErrorPixel } from './CaptureErrorPixel';

interface FailureProps {
  tryAgain: () => void;
  /**
   * Called when the person closes the sheet, or presses the phone's back button. By default, that
   * tries again.
   */
  cancel?: () => void;
}

interface ErrorSheetProps extends FailureProps {
  errorType: string;
  title: VbcStringKey;
  description: string;
  buttonText?: VbcStringKey;
  children?: ReactNode;
}

/** A sheet that never hides itself: the capture removes it when it moves on. */
function ErrorSheet(props: ErrorSheetProps) {
  const { tryAgain, cancel = tryAgain, errorType, title, description, children } = props;
  const { buttonText = 'vbc_twirl_try_again' } = props;

  return (
    <RivuzeBottomSheetContent
      visible
      onCloseTouch={cancel}
      headline={vbcLocalization(title)}
      ctaButtonText={vbcLocalization(buttonText)}
      ctaButtonOnPress={tryAgain}
    >
      <CaptureErrorPixel errorType={errorType} />
      <RivuzeText>{description}</RivuzeText>
      {children}
    </RivuzeBottomSheetContent>
  );
}

/** The reason stays as it was, though the network may be back while somebody reads it. */
const useReason = (cause: unknown) => useMemo(() => describeFailure(cause), [cause]);

/** Says that there is no result. */
export function ComputationFailureError({ cause, ...props }: FailureProps & { cause?: unknown }) {
  return (
    <ErrorSheet
      {...props}
      errorType="cloud_computation"
      title="vbc_computation_failure_title"
      description={vbcLocalization('vbc_computation_failure_description', {
        failure: useReason(cause),
      })}
    />
  );
}

/** Says that the turn was fine, but the result may come later. */
export function ResultPendingError({ cause, ...props }: FailureProps & { cause?: unknown }) {
  return (
    <ErrorSheet
      {...props}
      errorType="cloud_computation"
      title="vbc_result_pending_title"
      description={vbcLocalization('vbc_result_pending_description', {
        failure: useReason(cause),
      })}
    />
  );
}

/** Says that the turn was fine, but the service refuses the pictures. */
export function ResultRefusedError({ cause, ...props }: FailureProps & { cause?: unknown }) {
  return (
    <ErrorSheet
      {...props}
      errorType="cloud_computation"
      title="vbc_computation_failure_title"
      description={vbcLocalization('vbc_result_refused_description', {
        failure: useReason(cause),
      })}
      buttonText="vbc_result_refused_scan_again"
    />
  );
}

export function OcclusionError(props: FailureProps) {
  return (
    <ErrorSheet
      {...props}
      // This counts as one of the troubles of placing the phone.
      errorType="phone_placement"
      title="vbc_camera_occlusion_title"
      description={vbcLocalization('vbc_camera_occlusion_description')}
    />
  );
}

export function PhonePlacementError(props: FailureProps) {
  return (
    <ErrorSheet
      {...props}
      errorType="phone_placement"
      title="vbc_bad_phone_placement_title"
      description={vbcLocalization('vbc_bad_phone_placement_description')}
    >
      <View style={styles.bullets}>
        <RivuzeBulletPointList
          size="base"
          texts={[
            vbcLocalization('vbc_bad_phone_placement_description_bullet_1'),
            vbcLocalization('vbc_bad_phone_placement_description_bullet_2'),
            vbcLocalization('vbc_bad_phone_placement_description_bullet_3'),
          ]}
        />
      </View>
    </ErrorSheet>
  );
}

const styles = StyleSheet.create({ bullets: { marginTop: rivuzeSpacing.base / 2 } });
