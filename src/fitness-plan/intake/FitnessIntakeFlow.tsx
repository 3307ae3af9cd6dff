import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePageHandle, usePageParams, useSystemBack } from '#core/navigation';
import { initializeIsIntakeInProgress } from '#fitness-plan/actions';
import { fgsClient } from '#fitness-plan/base';
import { getString } from '#fitness-plan/strings';
import { usePersonChanges } from '#platform/authentication';
import { useAsyncLoader } from '#platform/loading';
import { useBehaviorSubject, useNetworkStatus } from '#platform/utilities';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { commonStrings } from '#ui/strings';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { createIntake } from './frame/createIntake';
import type { IntakeState, Phase } from './frame/vocabulary';
import { ChangeAnswersContext, IntakeFlowContext } from './IntakeFlowContext';
import { IntakeStepPage } from './IntakeStepPage';
import { GoalChangeBottomSheet } from './pages/GoalChangeBottomSheet';
import { IntakeErrorPage } from './pages/IntakeErrorPage';
import { IntakeLoadingAnimation } from './pages/IntakeLoadingAnimation';
import { leaveForHub, onFinishIntake } from './pages/summary/onFinishIntake';

interface FailureSheetProps {
  visible: boolean;
  onTryAgain: () => void;
  onLeave: () => void;
}

function FailureSheet({ visible, onTryAgain, onLeave }: FailureSheetProps) {
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  // The reason stays, even if the network is back while somebody reads it.
  const [wasOffline, setWasOffline] = useState(isOffline);
  if (!visible && wasOffline !== isOffline) setWasOffline(isOffline);

  return (
    <RivuzeBottomSheetContent
      visible={visible}
      dismissible={false}
      headline={
        wasOffline
          ? commonStrings.getString('no_internet_connection')
          : getString('intake_error_title')
      }
      ctaButtonText={commonStrings.getString('try_again')}
      ctaButtonOnPress={onTryAgain}
      linkButtonText={getString('intake_error_leave')}
      linkButtonOnPress={onLeave}
    >
      {getString('intake_error_body')}
    </RivuzeBottomSheetContent>
  );
}

/** Handles the phone's back button. */
function SystemBack({ onPress }: { onPress: () => void }) {
  useSystemBack(onPress);
  return null;
}

const FRAME_PHASES: readonly Phase[] = ['endingPlan', 'changingPlan', 'failed'];

/** Shows in place of a page while the frame itself works. */
function FrameAtWork({ phase }: Pick<IntakeState, 'phase'>) {
  if (phase === 'failed') return <View style={styles.empty} />;
  return <IntakeLoadingAnimation text={getString('intake_updating_goal_and_plan')} />;
}

function Intake() {
  const { editPlan = false, enhancePlan: isEnhancing = false } =
    usePageParams<'FitnessIntakeFlow'>();
  const page = usePageHandle();
  const [{ states, dispatch, flow }] = useState(() =>
    createIntake(
      { isEditingPlan: editPlan, enhancePlan: isEnhancing },
      { close: page.goBack, openHub: () => leaveForHub(page) },
    ),
  );
  const [intake] = useBehaviorSubject(states);
  const { phase, step, isEditingPlan, enhancePlan } = intake;
  const leave = () => dispatch({ type: 'left' });
  const changeAnswers = () => dispatch({ type: 'answersReopened' });
  const hasAnswers = phase === 'page' && step !== 'INTRO' && !enhancePlan;

  useEffect(() => () => dispatch({ type: 'closed' }), [dispatch]);

  function goBack() {
    if (step === 'PLAN_INFO') void onFinishIntake({ isEditingPlan, enhancePlan }, page);
    else leave();
  }

  return (
    <IntakeFlowContext value={flow}>
      {/* The questionnaire handles this itself, and goes back by one question. */}
      {step !== 'QUESTIONNAIRE' && <SystemBack onPress={goBack} />}
      {FRAME_PHASES.includes(phase) ? (
        <FrameAtWork phase={phase} />
      ) : (
        <ChangeAnswersContext value={hasAnswers ? changeAnswers : undefined}>
          <IntakeStepPage
            intake={intake}
            isEditingPlan={isEditingPlan}
            enhancePlan={enhancePlan}
            updateIntakeStep={(input) => dispatch({ type: 'finished', input })}
            abortIntakeFlow={leave}
            onError={() => dispatch({ type: 'workFailed' })}
          />
        </ChangeAnswersContext>
      )}
      <GoalChangeBottomSheet
        wish={enhancePlan ? 'target' : 'goal'}
        visible={phase === 'endQuestion'}
        // The sheet also closes after a refusal, which leaves the intake. This waits, so that no
        // next page flashes up.
        hideBottomSheet={() => queueMicrotask(() => dispatch({ type: 'endQuestionClosed' }))}
        exitFlowPrematurely={leave}
      />
      <FailureSheet
        visible={phase === 'failed'}
        onTryAgain={() => dispatch({ type: 'retried' })}
        onLeave={leave}
      />
    </IntakeFlowContext>
  );
}

/** The pages depend on the phase, and the first one also on whether an intake was begun. */
const prepare = () => Promise.all([fgsClient.getMajorPfpVersion(), initializeIsIntakeInProgress()]);

function PreparedIntake() {
  const { goBack } = usePageHandle();
  const { status, reload } = useAsyncLoader(prepare);

  if (status === 'loading') {
    return <IntakeLoadingAnimation text={getString('intake_initializing')} />;
  }
  if (status === 'error') return <IntakeErrorPage onTryAgain={reload} onClose={goBack} />;
  return <Intake />;
}

/** Leads to a plan: to the first one, to another one, or to one with a target. */
export default function FitnessIntakeFlow() {
  // If the person changes, the next one begins their own intake.
  return <PreparedIntake key={usePersonChanges()} />;
}

const styles = StyleSheet.create({ empty: { flex: 1, backgroundColor: colors.coreDark } });
