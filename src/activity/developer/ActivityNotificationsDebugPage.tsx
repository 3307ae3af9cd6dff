/*
 * Gives developers a button that sends a sample notice, which opens the activity page when tapped.
 * A press asks for permission, builds the deep link and sends the notice with the link in its
 * payload. A failure at any of these steps ends in an alert.
 */
import { Alert, StyleSheet } from 'react-native';

import { createDeepLinkingURIFromPageNameAndProps } from '#core/navigation';
import { NativeNotifications, Notifications } from '#platform/notifications';
import { describeError } from '#platform/utilities';
import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

async function sendNotice(): Promise<void> {
  // Notices are dropped if the application isn't allowed any, so this asks first.
  const isAllowed = await NativeNotifications.triggerFirstTimeNotificationPermissionPrompt();
  // A refusal is thrown, so it reaches the alert in the same way as other errors.
  if (!isAllowed) throw new Error("Notifications are off in the phone's settings.");

  const uri = createDeepLinkingURIFromPageNameAndProps(
    'main',
    'Domain',
    'ActivityDeepLinkingWrapperPage',
  );
  Notifications.sendInstantNotification({
    title:
      "You're approaching your daily sedentary time goal. You only have 24 minutes left today.",
    body: 'Tap to see how your day is going.',
    notificationInfo: { type: 'deeplinking', payload: { uri } },
  });
}

/**
 * The button doesn't wait for `sendNotice`, so without this handler a failure would be an
 * unhandled rejection and the developer would see nothing.
 */
const showFailure = (error: unknown) => Alert.alert(describeError(error));

export default function ActivityNotificationsDebugPage() {
  return (
    <RivuzeNavigationScrollingChildPage title="Activity notices">
      <RivuzeButtonTextTransparent
        testID="send activity page deep link"
        title="Send Activity Page Deeplink notification"
        buttonStyle={styles.button}
        onPress={() => void sendNotice().catch(showFailure)}
      />
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({ button: { margin: rivuzeSpacing.outsideGutter } });
