/*
 * Controls the phone's screen and its video clips, and shows whether the screen is kept awake.
 */
import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Section } from '../controls';

export function ScreenSection() {
  const { screen, video } = simulatedPhone;
  // Finishing or breaking a clip needs a player, so both buttons are disabled without one.
  const hasNoClip = video.players().length === 0;

  return (
    <Section title="Screen and video" status={screen.isKeptAwake() ? 'Kept awake' : 'May sleep'}>
      <Actions>
        <Action label="Leave untouched" onPress={screen.leaveUntouched} />
        <Action label="Finish clip" disabled={hasNoClip} onPress={video.finish} />
        <Action label="Break clip" disabled={hasNoClip} onPress={video.fail} />
      </Actions>
    </Section>
  );
}
