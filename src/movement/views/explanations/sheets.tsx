import { type ReactNode, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { RivuzeBottomSheet, type RivuzeBottomSheetHandle } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { SessionDataResult } from '../../base/records';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { braskLocalization } from '../../strings';
import { BraskCommonButton } from '../controls';
import {
  getFocusAreaDescription,
  getGoalLearnMoreTextFirst,
  getGoalLearnMoreTextSecond,
  getMainAreaForImprovementTitle,
} from './descriptions';

const { getString } = braskLocalization;

interface ExplanationSheetProps {
  visible: boolean;
  onClose: () => void;
  title: string;
  buttonTitle: string;
  onButtonPress?: () => void;
  children: ReactNode;
}

function ExplanationSheet(props: ExplanationSheetProps) {
  const { visible, onClose, title, buttonTitle, onButtonPress, children } = props;
  const sheet = useRef<RivuzeBottomSheetHandle>(null);

  return (
    <RivuzeBottomSheet
      ref={sheet}
      visible={visible}
      accessibilityLabel={title}
      onCloseTouch={onClose}
      footer={
        <BraskCommonButton
          title={buttonTitle}
          onPress={() => {
            onButtonPress?.();
            sheet.current?.handleClose();
          }}
        />
      }
    >
      <RivuzeText role="heading" aria-level={1} style={styles.title}>
        {title}
      </RivuzeText>
      {children}
    </RivuzeBottomSheet>
  );
}

const Question = ({ children }: { children: string }) => (
  <RivuzeText role="heading" aria-level={2} style={styles.question}>
    {children}
  </RivuzeText>
);

const Answer = ({ children }: { children: string }) => (
  <RivuzeText textBreakStrategy="simple" style={styles.answer}>
    {children}
  </RivuzeText>
);

interface YourProgramModalProps {
  visible: boolean;
  onClose: () => void;
  /** The latest result. Without one, there is no program to explain. */
  lastSessionDataResult: SessionDataResult | undefined;
}

/** Explains why the program has these exercises. */
export function YourProgramModal(props: YourProgramModalProps) {
  const { visible, onClose, lastSessionDataResult: result } = props;
  if (!result) return null;

  return (
    <ExplanationSheet
      visible={visible}
      onClose={onClose}
      title={getString('your_program_title', { area: getMainAreaForImprovementTitle(result) })}
      buttonTitle={getString('your_program_close')}
      onButtonPress={() =>
        braskAnalyticsEventLogger.logAnalyticsEvent('brask_program_modal_closed_by_button')
      }
    >
      <Question>{getString('your_program_why_these')}</Question>
      <Answer>{getFocusAreaDescription(result)}</Answer>
      <Question>{getString('your_program_same_last_time')}</Question>
      <Answer>{getString('your_program_same_last_time_text')}</Answer>
      <Question>{getString('your_program_different_than_expected')}</Question>
      <Answer>{getString('your_program_different_than_expected_text')}</Answer>
    </ExplanationSheet>
  );
}

interface YourGoalModalProps {
  visible: boolean;
  onClose: () => void;
  /** The length of the program in weeks. */
  weeksAmount: number;
  lastSession: SessionDataResult;
}

/** Explains the program's goal, and when it should be reached. */
export const YourGoalModal = (props: YourGoalModalProps) => (
  <ExplanationSheet
    visible={props.visible}
    onClose={props.onClose}
    title={getString('your_goal_title', { weeks: props.weeksAmount })}
    buttonTitle={getString('your_goal_close')}
  >
    <Answer>{getGoalLearnMoreTextFirst(props.lastSession)}</Answer>
    <Answer>{getGoalLearnMoreTextSecond()}</Answer>
  </ExplanationSheet>
);

const styles = StyleSheet.create({
  title: { ...rivuzeFontsV2.large, color: rivuzeColorsV2.brandText },
  question: {
    ...rivuzeFontsV2.capsBase,
    marginTop: rivuzeSpacing.medium,
    color: rivuzeColorsV2.brandText,
  },
  answer: { ...rivuzeFontsV2.paragraphBase, marginTop: rivuzeSpacing.small },
});
