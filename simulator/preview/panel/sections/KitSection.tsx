/*
 * Draws two switches whose effects arrive at different times. The gallery switch changes the
 * gallery room and restarts the application at once, while the lite look is set for the next
 * start, with a status shown as long as that differs from now.
 */
import { simulatedPhone } from '#simulator/phone';

import { getGalleryRoom, setGalleryRoom } from '../../galleryAddress';
import { simulatedApplication } from '../../simulatedApplication';
import { Section, Switch } from '../controls';

function showGallery(isShown: boolean) {
  setGalleryRoom(isShown ? '' : undefined);
  simulatedApplication.restart();
}

export function KitSection() {
  const { isLiteAtNextStart, isLiteNow, setLite } = simulatedPhone.synchronousConfiguration;
  const isPending = isLiteNow() !== isLiteAtNextStart();

  return (
    <Section title="Kit" status={isPending ? 'Changes at the next start' : undefined}>
      <Switch label="Gallery" isOn={getGalleryRoom() !== undefined} onChange={showGallery} />
      <Switch label="Lite look" isOn={isLiteAtNextStart()} onChange={setLite} />
    </Section>
  );
}
