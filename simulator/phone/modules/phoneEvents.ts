import type { PhoneEvents } from '#native';

import { simulateModule } from '../bridge/simulateModule';

const { emit } = simulateModule<object, PhoneEvents>('PhoneEvents', {});

export const tellPhoneEvent = (name: keyof PhoneEvents) => emit(name, null);
