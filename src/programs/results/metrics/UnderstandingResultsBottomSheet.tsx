/*
 * Shows a fixed explanation in a bottom sheet. It holds no state: the close control and the button
 * both call onDismiss, and the sheet stays open until the parent sets isVisible to false. Its
 * title is the same string as the link in MetricsCarousel that opens it.
 */
import { getString as getProgramsString } from '#programs/base';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { DetailsMarkdown } from '#ui/markdown';
import { RivuzeBottomSheet } from '#ui/sheets';

import { getString } from '../strings';

interface UnderstandingResultsBottomSheetProps {
  isVisible: boolean;
  onDismiss: () => void;
}

/** Explains what the figures mean, and what they can't say. */
export const UnderstandingResultsBottomSheet = ({
  isVisible,
  onDismiss,
}: UnderstandingResultsBottomSheetProps) => (
  <RivuzeBottomSheet
    visible={isVisible}
    onCloseTouch={onDismiss}
    title={getString('understanding_link')}
    footer={
      <RivuzeButtonTextStandard title={getProgramsString('ridez_got_it')} onPress={onDismiss} />
    }
  >
    <DetailsMarkdown>{getString('understanding_text')}</DetailsMarkdown>
  </RivuzeBottomSheet>
);
