import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';

import { getString, showPfpErrorToast } from '#fitness-plan/strings';
import { UnscoredError, useSessionResult } from '#movement';

import { IntakeErrorPage } from './IntakeErrorPage';
import { IntakeLoadingAnimation } from './IntakeLoadingAnimation';

interface AwaitedResultProps {
  sessionId: string;
  onClose: () => void;
  /** Called if the assessment will never have a result. By default, the page closes. */
  onUnscored?: () => void;
  onTryAgain: () => void;
  children: ReactNode;
}

function AwaitedResult(props: AwaitedResultProps) {
  const { sessionId, onClose, onUnscored = onClose, onTryAgain, children } = props;
  const result = useSessionResult(sessionId);
  const isUnscored = result.status === 'failed' && result.error instanceof UnscoredError;
  const giveUp = useEffectEvent(() => {
    showPfpErrorToast('error_toast_movement_assessment');
    onUnscored();
  });
  useEffect(() => {
    if (isUnscored) giveUp();
  }, [isUnscored]);

  if (result.status === 'loaded') return children;
  return result.status === 'awaited' || isUnscored ? (
    <IntakeLoadingAnimation text={getString('loading_mini_results_page')} />
  ) : (
    <IntakeErrorPage onTryAgain={onTryAgain} onClose={onClose} />
  );
}

interface AfterSessionProps extends Omit<AwaitedResultProps, 'sessionId' | 'onTryAgain'> {
  /** The assessment that has just ended. Without one, nothing is awaited. */
  sessionId?: string;
}

/**
 * Waits for the session's result, as the newest result until then is that of an earlier session. If
 * it's late, the person can go on waiting.
 */
export function AfterSession({ sessionId, ...props }: AfterSessionProps) {
  const [attempt, setAttempt] = useState(0);

  if (!sessionId) return props.children;
  return (
    <AwaitedResult
      key={attempt}
      {...props}
      sessionId={sessionId}
      onTryAgain={() => setAttempt(attempt + 1)}
    />
  );
}
