import { OnShown } from './OnShown';
import { OtaStatusIndicator, useHasAccessory } from './OtaStatusIndicator';
import type { OtaViewState } from './OtaViewState';
import { countOtaCheck, otaWorkflowAnalyticEventLogger } from './telemetry';
import { SuggestRebootView } from './views/progressViews';
import { SuggestFactoryResetView } from './views/SuggestFactoryResetView';

interface PureOtaCheckViewProps {
  state: OtaViewState;
  onComplete: () => void;
  onRetryButton: () => void;
}

function reportRebootAdvice() {
  countOtaCheck('FailureSuggestRebootViewShown');
  void otaWorkflowAnalyticEventLogger('oobe_ota_check_failure_suggest_reboot_view_shown');
}

function reportResetAdvice() {
  countOtaCheck('SuggestFactoryResetViewShown');
  void otaWorkflowAnalyticEventLogger('oobe_ota_check_suggest_factory_reset_view_shown');
}

/**
 * Shows an update that must be completed. The first error suggests a restart of the band, and the
 * next ones a reset. Each can be tried again, as only the internet may have been missing.
 */
export function PureOtaCheckView({ onRetryButton, ...indicator }: PureOtaCheckViewProps) {
  const hasAccessory = useHasAccessory();

  const renderAdvice = (errorCount: number) =>
    errorCount === 1 ? (
      <>
        <OnShown call={reportRebootAdvice} />
        <SuggestRebootView onRetry={onRetryButton} />
      </>
    ) : (
      <>
        <OnShown call={reportResetAdvice} />
        <SuggestFactoryResetView onTryAgain={onRetryButton} />
      </>
    );

  return (
    <OtaStatusIndicator {...indicator} hasAccessory={hasAccessory} errorHandler={renderAdvice} />
  );
}
