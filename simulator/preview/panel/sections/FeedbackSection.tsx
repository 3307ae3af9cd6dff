import { feedbackReports } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Lines, Section, Switch } from '../controls';

const { platform, previa, shakeGesture } = simulatedPhone;

export function FeedbackSection() {
  return (
    <Section title="Feedback">
      <Switch
        label="Previa is installed"
        isOn={previa.isInstalled()}
        onChange={previa.setInstalled}
      />
      <Actions>
        <Action
          label="Shake (iOS)"
          disabled={platform.current().name !== 'ios'}
          onPress={shakeGesture.shake}
        />
      </Actions>
      <Lines
        lines={feedbackReports().map(
          ({ feedbackType, alias, summary }) => `${feedbackType} from ${alias}: ${summary}`,
        )}
        whenEmpty="The form's reports arrive here."
      />
    </Section>
  );
}
