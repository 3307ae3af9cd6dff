import { OnShown } from './OnShown';
import { OtaStatusIndicator, useHasAccessory } from './OtaStatusIndicator';
import type { OtaViewState } from './OtaViewState';
import { OfferView } from './views/OfferView';
import { SuggestRebootView } from './views/progressViews';

interface OptionalOtaCheckViewProps {
  state: OtaViewState;
  /** Whether the person has accepted the update, on this page or before a restart. */
  previouslyAccepted: boolean;
  onComplete: () => void;
  onRetry: () => void;
  onError: () => void;
  onUpdateNowSelected: () => void;
  onUpdateLaterSelected: () => void;
}

/**
 * Shows an update that may finish in the background. It never suggests a reset, however often the
 * update fails.
 */
export function OptionalOtaCheckView(props: OptionalOtaCheckViewProps) {
  const hasAccessory = useHasAccessory();

  if (!props.previouslyAccepted) {
    return <OfferView onNow={props.onUpdateNowSelected} onLater={props.onUpdateLaterSelected} />;
  }

  const renderAdvice = () => (
    <>
      <OnShown call={props.onError} />
      <SuggestRebootView onRetry={props.onRetry} onSkip={props.onUpdateLaterSelected} />
    </>
  );

  return (
    <OtaStatusIndicator
      state={props.state}
      hasAccessory={hasAccessory}
      onComplete={props.onComplete}
      errorHandler={renderAdvice}
    />
  );
}
