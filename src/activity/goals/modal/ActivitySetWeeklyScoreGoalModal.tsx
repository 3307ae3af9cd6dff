import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { activityLocalization } from '#activity/strings';
import { RivuzeButtonTextStandard, RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeBaseModal } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ActivityScoreGoalPicker } from './ActivityScoreGoalPicker';

const { getString } = activityLocalization;

interface ActivitySetWeeklyScoreGoalModalProps {
  visible: boolean;
  currentScoreGoal: number;
  onCloseTouch: () => void;
  onScoreGoalPicked: (goal: number) => void;
  onLinkPress: () => void;
  onScoreGoalSave: (goal: number) => Promise<void>;
  onScoreGoalReset: () => Promise<void>;
}

export function ActivitySetWeeklyScoreGoalModal(props: ActivitySetWeeklyScoreGoalModalProps) {
  const { visible, currentScoreGoal } = props;
  const [selected, setSelected] = useState(currentScoreGoal);
  const [isBusy, setIsBusy] = useState(false);
  // A second press may come before the buttons have gone, or while the sheet closes.
  const isUnderWay = useRef(false);

  // The choice starts at the present goal each time that the sheet opens.
  const [last, setLast] = useState({ visible, currentScoreGoal });
  if (last.visible !== visible || last.currentScoreGoal !== currentScoreGoal) {
    setLast({ visible, currentScoreGoal });
    if (visible) setSelected(currentScoreGoal);
  }

  function whileBusy(work: () => Promise<void>) {
    if (isUnderWay.current || !visible) return;
    isUnderWay.current = true;
    setIsBusy(true);
    void work().finally(() => {
      isUnderWay.current = false;
      setIsBusy(false);
    });
  }

  return (
    <RivuzeBaseModal
      type="normal"
      visible={visible}
      accessibilityLabel={getString('activity_goals_weekly_activity_goal')}
      onCloseTouch={props.onCloseTouch}
    >
      <ActivityScoreGoalPicker
        selectedScoreGoal={selected}
        onScoreGoalPicked={(goal) => {
          setSelected(goal);
          props.onScoreGoalPicked(goal);
        }}
        onLinkPress={props.onLinkPress}
      />
      <RivuzeText style={styles.note}>{getString('activity_goals_applies_now')}</RivuzeText>
      {isBusy ? (
        <RivuzeActivityIndicator style={styles.spinner} />
      ) : (
        <>
          <RivuzeButtonTextStandard
            title={getString('save')}
            onPress={() => whileBusy(() => props.onScoreGoalSave(selected))}
          />
          <RivuzeButtonTextTransparent
            title={getString('reset')}
            onPress={() => whileBusy(props.onScoreGoalReset)}
            buttonStyle={styles.reset}
          />
        </>
      )}
    </RivuzeBaseModal>
  );
}

const styles = StyleSheet.create({
  note: {
    ...rivuzeFontsV2.small,
    marginTop: rivuzeSpacing.small,
    marginBottom: rivuzeSpacing.medium,
    color: rivuzeColorsV2.secondaryText,
    textAlign: 'center',
  },
  spinner: { marginVertical: rivuzeSpacing.medium },
  reset: { marginTop: rivuzeSpacing.small },
});
