/*
 * Shows a bottom sheet for a failed change, with a button to try again and a link to close. The
 * kind of error picks the texts, and the parent decides when the sheet is visible and what the
 * buttons do.
 */
import { View } from 'react-native';

import { RivuzeBottomSheetContent } from '#ui/sheets';

import { sleepLocalization } from '../../strings';
import type { EditType } from './editSleepSession';

const { getString } = sleepLocalization;

interface SleepEditSessionErrorPageProps {
  editType: EditType;
  /**
   * `changeNight` reports a network error if the device is known to be offline or the application
   * isn't active, and a server error otherwise.
   */
  errorType: 'network' | 'server';
  showErrorPage: boolean;
  onCloseErrorPage: () => void;
  onPressTryAgainButton: () => void;
}

export function SleepEditSessionErrorPage(props: SleepEditSessionErrorPageProps) {
  const { editType, errorType, onCloseErrorPage } = props;
  // Names the kind of edit too, as in `save_sleep_edit_session_network_error_page`. The text keys
  // below leave it out, so saving and reverting share their words.
  const testID = `${editType}_sleep_edit_session_${errorType}_error_page`;
  const text = `sleep_edit_session_${errorType}_error_page` as const;

  return (
    <View testID={testID}>
      <RivuzeBottomSheetContent
        visible={props.showErrorPage}
        onCloseTouch={onCloseErrorPage}
        testID={`${testID}_bottom_sheet`}
        headline={getString(`${text}_title`)}
        ctaButtonText={getString(`${text}_try_again_button`)}
        ctaButtonTestId={`${text}_try_again_button`}
        ctaButtonOnPress={props.onPressTryAgainButton}
        linkButtonText={getString(`${text}_close_button`)}
        linkButtonTestId={`${text}_close_button`}
        linkButtonOnPress={onCloseErrorPage}
      >
        {getString(`${text}_description`)}
      </RivuzeBottomSheetContent>
    </View>
  );
}
