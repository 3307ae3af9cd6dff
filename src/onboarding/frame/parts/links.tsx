import type { StyleProp, ViewStyle } from 'react-native';

import { logFailure } from '#onboarding/progress';
import { RivuzeLinkButton } from '#ui/second-generation';

import { getString } from '../strings';

interface LinkProps {
  style?: StyleProp<ViewStyle>;
}

export function OobeHelpButton({
  style,
  ...link
}: LinkProps & { onPress: () => void; testID?: string }) {
  return (
    <RivuzeLinkButton {...link} text={getString('oobe_button_get_help')} containerStyle={style} />
  );
}

async function sendFeedback(): Promise<void> {
  const { sendFeedbackViaPrevia } = await import('#feedback/form');
  await sendFeedbackViaPrevia();
}

/** Opens the feedback form of pre-release builds. */
export function OobeSubmitFeedbackButton({ style }: LinkProps) {
  return (
    <RivuzeLinkButton
      text={getString('oobe_button_submit_feedback')}
      testID="submitFeedbackButton"
      onPress={() => void sendFeedback().catch(logFailure('Opening the feedback form'))}
      containerStyle={style}
    />
  );
}
