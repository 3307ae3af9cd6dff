// The morning that both Saturdays begin with.

import type { Visit } from '../support/visitPreview.mts';
import { preferMeals } from './nutrition.mts';

/**
 * The morning after Friday night, which the band has recorded. There already are a plan, a menu and
 * the bedside device.
 */
export async function wakeUpOnSaturday(visit: Visit) {
  await visit.simulate(({ simulatedPhone, ...services }) => {
    simulatedPhone.clock.set('2025-06-14T08:30');
    simulatedPhone.permissions.set('camera', 'granted');
    simulatedPhone.notifications.setStatus('Authorized');
    simulatedPhone.band.pair();
    simulatedPhone.devices.add();
    services.simulatedHealthData.hideHistory('person-maya', { from: '2025-06-13T18:00' });
    services.simulatedHealthData.addBodyScans('person-maya', 1);
    services.simulatedQuestionnaires.answer('person-maya', { goal: ['LOSE_FAT'] });
    services.simulatedRecommendations.start('person-maya');
    services.simulatedShoppingList.assistant.add('person-maya', 'Milk');
    simulatedPhone.band.recordNight();
    simulatedPhone.band.record({ minutes: 30, steps: 1200 });
  });
  await preferMeals(visit, { EatingStyle: 'VEGAN', MealTypes: ['LUNCH', 'DINNER'] });
}
