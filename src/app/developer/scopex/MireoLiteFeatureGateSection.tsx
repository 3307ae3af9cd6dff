/*
 * Shows the feature treatment of this run and the one chosen for the next, with buttons to change
 * the latter. A button only pushes a value into the subject; from there the subscription passes it
 * to the setter and the hook updates the text.
 */
import { BehaviorSubject } from 'rxjs';

import { useBehaviorSubject } from '#platform/utilities';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import {
  getMireoLiteFeatureTreatment,
  rivuzeFontsV2,
  setMireoLiteFeatureTreatment,
} from '#ui/tokens';

import { SideBySide } from '../parts/SideBySide';
import { InfoText } from '../parts/texts';
import { SectionWithTitle } from './SectionWithTitle';

// The values are shared for the whole run, as the phone only reports the treatment with which the
// run began.
const current = getMireoLiteFeatureTreatment();
/**
 * Starts from the current treatment, so both lines agree until a button is pressed.
 */
const nextTreatment = new BehaviorSubject(current);
// A BehaviorSubject emits its value on subscribing, so the setter is called once with the current
// treatment when this module loads, and then for each press. The subscription belongs to the
// module and not to the component, so it outlasts the section.
nextTreatment.subscribe(setMireoLiteFeatureTreatment);

export function MireoLiteFeatureGateSection() {
  // Since the subject outlives the component, a section that is opened again still shows the last
  // choice.
  const [next] = useBehaviorSubject(nextTreatment);

  return (
    <SectionWithTitle title="Mireo Lite Feature Gate" indent={false}>
      <SideBySide>
        <InfoText name="Current" value={current} />
        <InfoText name="Next" value={next} />
      </SideBySide>
      <SideBySide>
        <RivuzeSecondaryButton
          title="DISABLE"
          size="small"
          testID="set-reskin-treatment-DISABLED"
          onPress={() => nextTreatment.next('DISABLED')}
        />
        <RivuzeSecondaryButton
          title="ENABLE"
          size="small"
          testID="set-reskin-treatment-ENABLED"
          onPress={() => nextTreatment.next('ENABLED')}
        />
      </SideBySide>
      <RivuzeText style={rivuzeFontsV2.tiny}>
        The "next" value will take effect upon the next app cold start.
      </RivuzeText>
    </SectionWithTitle>
  );
}
