/*
 * Shows the banner for a requested copy of the user's data, with one button that requests the copy
 * and one that updates the banner's status. The banner gets no props, so it finds its state by
 * itself.
 */
import {
  DsarBanner,
  dsarBannerStatus,
  ensureDataDownloadRequested,
  showToast,
} from '#identity/privacy-common';
import { describeError } from '#platform/utilities';
import { RivuzeDefaultButton } from '#ui/second-generation';

import { Example, Row, Section } from '../parts';

/**
 * A press handler can't await, so a failure is caught here and shown as an error toast instead of
 * ending as an unhandled rejection.
 */
function askForCopy() {
  ensureDataDownloadRequested().catch((error: unknown) =>
    showToast('error', 'gallery', describeError(error)),
  );
}

export default function PrivacyCommonGallery() {
  return (
    <Section title="DsarBanner" note="Sign in first. The panel finishes preparing the data.">
      <Row>
        <RivuzeDefaultButton title="Ask for a copy" size="medium" onPress={askForCopy} />
        <RivuzeDefaultButton
          title="Refresh"
          size="medium"
          onPress={() => void dsarBannerStatus.updateDsarBannerStatus()}
        />
      </Row>
      <Example fullWidth>
        <DsarBanner />
      </Example>
    </Section>
  );
}
