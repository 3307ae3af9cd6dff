import { useRef, useState } from 'react';
import { v4 as uuid } from 'uuid';

import { getGoalFromPoints } from '#biometrics/data';
import { navigate } from '#core/navigation';
import { createEventLogger } from '#platform/analytics';

import {
  ActivityScoreGoalsHelper,
  type GoalChangeResult,
} from '../change/ActivityScoreGoalsHelper';
import { toastsOf } from '../change/toastsOf';
import { activityScoreGoalModalMetrics as metrics, measured } from '../metrics';
import { ActivitySetWeeklyScoreGoalModal } from './ActivitySetWeeklyScoreGoalModal';

const editableGoalsModalEventLogger = createEventLogger();

type Action = 'Open' | 'Dismiss' | 'GoalSelected' | 'LearnMore' | 'Save' | 'Reset';

/** A sheet for changing the weekly goal. The page draws `modal` anywhere in its content. */
export function useWeeklyGoalModal(currentGoal: number, pageName: string) {
  const [visible, setVisible] = useState(false);
  const [modalInstanceId] = useState(() => uuid());
  const lastPicked = useRef<number>(null);

  function logEvent(action: Action, value: number | string) {
    const attributes = { modalInstanceId, pageName, action, value: String(value) };
    void editableGoalsModalEventLogger('activity_weekly_goal_modal', attributes);
  }

  async function change(
    action: 'Save' | 'Reset',
    goal: number,
    send: () => Promise<GoalChangeResult>,
  ) {
    const sent = send();
    await measured(metrics, action === 'Save' ? 'setWeeklyScore' : 'resetWeeklyScore', async () => {
      const result = await sent;
      if (result.type !== 'Success') throw result.lastError;
    }).catch(() => {
      // A toast has already reported the failure.
    });
    logEvent(action, `${currentGoal}->${goal}`);
    // Without a network, the sheet stays open, so that the person can send the goal again.
    if ((await sent).type !== 'Offline') setVisible(false);
  }

  const modal = (
    <ActivitySetWeeklyScoreGoalModal
      visible={visible}
      currentScoreGoal={currentGoal}
      onCloseTouch={() => {
        setVisible(false);
        logEvent('Dismiss', lastPicked.current ?? currentGoal);
      }}
      onScoreGoalPicked={(goal) => {
        lastPicked.current = goal;
        logEvent('GoalSelected', goal);
      }}
      onLinkPress={() => {
        metrics.recordCounter('learnMore', 'Count', 1);
        logEvent('LearnMore', currentGoal);
        setVisible(false);
        navigate('ActivityGoalsSettingsPage');
      }}
      onScoreGoalSave={(goal) =>
        change('Save', goal, () =>
          ActivityScoreGoalsHelper.setWeeklyScoreGoal(goal, toastsOf('save')),
        )
      }
      onScoreGoalReset={() =>
        change('Reset', getGoalFromPoints(0), () =>
          ActivityScoreGoalsHelper.deleteWeeklyScoreGoal(toastsOf('reset')),
        )
      }
    />
  );

  function requestShowModal() {
    setVisible(true);
    logEvent('Open', currentGoal);
  }

  return { requestShowModal, modal };
}
