// Loading this room puts a phone build in development on the simulated phone and services.
import { installSimulatedPhone, simulatedPhone } from '#simulator/phone';

import { sendToPreviewServer } from './sendToPreviewServer';

installSimulatedPhone({ send: sendToPreviewServer });
// No page around the application could show the phone's own sign-in, or its questions.
simulatedPhone.authentication.answerAutomatically({ accountId: 'maya' });
simulatedPhone.permissions.prompt.answerAutomatically('granted');
simulatedPhone.bluetooth.choice.answerAutomatically(simulatedPhone.band.accessory);
