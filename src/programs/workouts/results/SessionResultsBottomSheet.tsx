import type { FinishedSession } from '../completion/FinishedSession';
import { SessionResultsActivityContent } from './SessionResultsActivityContent';
import {
  SessionResultsBottomSheetWrapper,
  type SessionResultsProps,
} from './SessionResultsBottomSheetWrapper';
import { SessionResultsDismissButton } from './SessionResultsDismissButton';

const Results = ({ onDismiss, ...results }: SessionResultsProps<FinishedSession>) => (
  <SessionResultsActivityContent
    {...results}
    isActivityScoreRecapShown
    onPressGoToActivityLink={onDismiss}
  />
);

/** A sheet with the results of a video workout. */
export const SessionResultsBottomSheet = (
  props: SessionResultsProps<FinishedSession> & { isVisible: boolean },
) => (
  <SessionResultsBottomSheetWrapper
    {...props}
    resultsModal={Results}
    footer={<SessionResultsDismissButton onDismiss={props.onDismiss} />}
  />
);
