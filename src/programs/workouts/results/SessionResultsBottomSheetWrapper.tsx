import type { ComponentType, ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { RenderErrorWrapper } from '#programs/page-parts';
import { RivuzeBottomSheet } from '#ui/sheets';

const sessionResultsBottomSheetWrapperTestId = 'session-results-bottom-sheet-wrapper';

export interface SessionResultsProps<Session> {
  /** The session with its points. Undefined until they have come. */
  healthSession?: Session;
  contentId: string;
  onDismiss: () => void;
}

interface SessionResultsBottomSheetWrapperProps<Session> extends SessionResultsProps<Session> {
  isVisible: boolean;
  resultsModal: ComponentType<SessionResultsProps<Session>>;
  /** Content that stays in view while the results scroll. */
  footer?: ReactNode;
}

/** A sheet with the results of a workout. */
export function SessionResultsBottomSheetWrapper<Session>({
  isVisible,
  resultsModal: Results,
  footer,
  ...results
}: SessionResultsBottomSheetWrapperProps<Session>) {
  return (
    <RenderErrorWrapper errorSource="RiDezWorkoutResults">
      <RivuzeBottomSheet
        testID={sessionResultsBottomSheetWrapperTestId}
        visible={isVisible}
        onCloseTouch={results.onDismiss}
        footer={footer}
        contentContainerStyleOverride={styles.content}
      >
        <Results {...results} />
      </RivuzeBottomSheet>
    </RenderErrorWrapper>
  );
}

const styles = StyleSheet.create({ content: { padding: 0 } });
