import type { FinishedSession } from '../completion/FinishedSession';
import { SessionResultsActivityContent } from './SessionResultsActivityContent';
import {
  SessionResultsBottomSheetWrapper,
  type SessionResultsProps,
} from './SessionResultsBottomSheetWrapper';

const Results = ({ onDismiss, ...results }: SessionResultsProps<FinishedSession>) => (
  <SessionResultsActivityContent
    {...results}
    isActivityScoreRecapShown
    onPressGoToActivityLink={onDismiss}
    onPressDoneButton={onDismiss}
  />
);

/** What a video workout has brought. */
export const SessionResultsBottomSheet = (
  props: SessionResultsProps<FinishedSession> & { isVisible: boolean },
) => <SessionResultsBottomSheetWrapper {...props} resultsModal={Results} />;
