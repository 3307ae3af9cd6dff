import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';

import { useIsPageFocused } from '#core/navigation';
import { RenderErrorWrapper } from '#programs/page-parts';
import { RivuzeBottomSheet } from '#ui/sheets';

const sessionResultsBottomSheetWrapperTestId = 'session-results-bottom-sheet-wrapper';

export interface SessionResultsProps<Session> {
  /** Without it, the points are still to come. */
  healthSession?: Session;
  contentId: string;
  onDismiss: () => void;
}

interface SessionResultsBottomSheetWrapperProps<Session> extends SessionResultsProps<Session> {
  isVisible: boolean;
  resultsModal: ComponentType<SessionResultsProps<Session>>;
}

/** What a workout has brought. A page that covers this one isn't covered by the sheet. */
export function SessionResultsBottomSheetWrapper<Session>({
  isVisible,
  resultsModal: Results,
  ...results
}: SessionResultsBottomSheetWrapperProps<Session>) {
  const isInFront = useIsPageFocused();
  return (
    <RenderErrorWrapper errorSource="RiDezWorkoutResults">
      <RivuzeBottomSheet
        testID={sessionResultsBottomSheetWrapperTestId}
        visible={isVisible && isInFront}
        onCloseTouch={results.onDismiss}
        contentContainerStyleOverride={styles.content}
      >
        <Results {...results} />
      </RivuzeBottomSheet>
    </RenderErrorWrapper>
  );
}

const styles = StyleSheet.create({ content: { padding: 0 } });
