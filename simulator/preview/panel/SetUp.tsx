import { gatesOf, simulatedHealthData, simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { setGalleryRoom } from '../galleryAddress';
import { preparePhone } from '../preparePhone';
import { simulatedApplication } from '../simulatedApplication';
import { Action, Actions, Section } from './controls';

/** This is a Saturday on which Maya has slept well, and has been out on her bicycle. */
const AFTERNOON = '2025-06-14T16:30';

/** The key under which the application stores when each device was set up. */
const SET_UP_DATES_KEY = 'device_oobe_information';
const SET_UP_DATES = [['rossel', { oobeDateTime: '2025-05-01T10:00:00.000+02:00' }]];

/** The key under which the application stores when the band last synced. */
const LAST_SYNC_KEY = 'last_ui_update_key';
const HOUR_MS = 60 * 60 * 1000;

function setUp() {
  simulatedApplication.kill();
  preparePhone({ paired: true, time: AFTERNOON });
  simulatedPhone.storage.set(SET_UP_DATES_KEY, JSON.stringify(SET_UP_DATES));
  simulatedPhone.storage.set(LAST_SYNC_KEY, String(simulatedPhone.clock.now() - HOUR_MS));
  const personId = simulatedPhone.authentication.currentPersonId();
  if (personId) {
    simulatedHealthData.addBodyScans(personId, 12);
    // The backup provides the models and photos of scans that this phone hasn't taken.
    simulatedHealthData.setPrivacySettings(personId, { vbcOptInCloudStorage: true });
    // This treatment gives home a card that leads to the page.
    gatesOf().setTreatment('BleHrSharing', 'T1');
    simulatedMovement.addAssessments(personId);
  }
  setGalleryRoom(undefined);
  simulatedApplication.open();
}

/** The panel's first section, with the buttons that newcomers need first. */
export function SetUp() {
  return (
    <Section title="Begin here">
      <p>
        Maya has worn her band for weeks. Today she has slept well, and has been out on her bicycle.
      </p>
      <Actions>
        <Action isMain label="Set up, on an afternoon" onPress={setUp} />
      </Actions>
      <p>
        Or set up a band yourself: the one without a screen is in reach. “Band” brings the other
        near.
      </p>
    </Section>
  );
}
