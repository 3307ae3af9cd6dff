/*
 * Offers developers buttons that open the feedback page in either of its two modes, and one that
 * sends a made-up bug without the form.
 */
import { navigate } from '#core/navigation';
import { describeError, Log } from '#platform/utilities';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeSecondaryButton } from '#ui/second-generation';

import { extractDeviceMetadata } from '../report/extractDeviceMetadata';
import { nordixFeedbackApi } from '../report/nordixFeedbackApi';

async function submitFakeBug(): Promise<void> {
  try {
    // This goes through the same API as a person's report. The metadata is awaited inside the
    // `try`, so a failure to collect it is logged like a failure to send.
    await nordixFeedbackApi.sendFeedback(
      'Bug',
      await extractDeviceMetadata(),
      'nobody',
      'This is a fake bug',
      'This is the description of the fake bug. This should be ignored',
    );
  } catch (error) {
    // The button doesn't await the result, so the failure has to end here, and the log is the only
    // place that shows it.
    Log.error('FeedbackForm', `The fake bug was not sent: ${describeError(error)}`);
  }
}

export default function NordixFeedbackDebugPage() {
  return (
    <RivuzeDeveloperPage title="Feedback">
      <RivuzeSecondaryButton
        title="Open Submit feedback page"
        testID="openNordixFeedbackPage"
        onPress={() => navigate('NordixFeedbackPage', { feedbackType: 'Feedback' })}
      />
      <RivuzeSecondaryButton
        title="Open Submit bug page"
        testID="openNordixBugPage"
        onPress={() => navigate('NordixFeedbackPage', { feedbackType: 'Bug' })}
      />
      <RivuzeSecondaryButton
        title="Submit fake bug"
        testID="submitFakeFeedback"
        onPress={() => void submitFakeBug()}
      />
    </RivuzeDeveloperPage>
  );
}
