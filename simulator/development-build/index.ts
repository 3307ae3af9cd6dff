// Loading this room puts a phone build in development on the simulated phone and services.
import { Platform } from 'react-native';

import { installSimulatedPhone, simulatedPhone } from '#simulator/phone';

import { answerForPerson } from './answerForPerson';
import { followRealPhone } from './followRealPhone';
import { loadFromPreviewServer } from './loadFromPreviewServer';
import { sendToPreviewServer } from './sendToPreviewServer';

installSimulatedPhone({ send: sendToPreviewServer });
simulatedPhone.platform.set(Platform.OS === 'ios' ? 'ios' : 'android');
answerForPerson();
followRealPhone();
loadFromPreviewServer();
