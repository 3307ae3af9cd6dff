import { usePageHandle } from '#core/navigation';
import { RivuzeButtonStacked } from '#ui/buttons';
import { ErrorPicture } from '#ui/icons';
import { commonStrings } from '#ui/strings';

import { vbmTrackAnalytics } from '../../parts';
import { vbmL10n, type VbmStringKey } from '../../strings';
import { navigateToEnrollmentOrigin, PicturePage } from '../shared';

const { getString } = vbmL10n;

/** Creates a page for a failed enrollment. All of its data is deleted by then. */
const createErrorPage = (name: string, title: VbmStringKey, description: VbmStringKey) =>
  vbmTrackAnalytics(name)(function EnrollmentErrorPage() {
    const page = usePageHandle();
    return (
      <PicturePage
        title={getString(title)}
        description={getString(description)}
        footer={
          <RivuzeButtonStacked
            actionText={commonStrings.getString('try_again')}
            actionTestId="enrollment-error-try-again"
            actionOnPress={() => page.popTo('CreateVoiceProfile')}
            linkText={getString('enrollment_set_up_later')}
            linkTestId="enrollment-error-later"
            linkOnPress={navigateToEnrollmentOrigin}
          />
        }
      >
        <ErrorPicture />
      </PicturePage>
    );
  });

export const EnrollmentGenericError = createErrorPage(
  'vbm_enrollment_generic_error_page',
  'enrollment_generic_error_title',
  'enrollment_generic_error_description',
);

export const CombinedUtteranceError = createErrorPage(
  'vbm_enrollment_combined_utterance_error_page',
  'enrollment_combined_utterance_error_title',
  'enrollment_combined_utterance_error_description',
);
