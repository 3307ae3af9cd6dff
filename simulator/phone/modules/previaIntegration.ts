import type { PreviaApplicationInformation, PreviaIntegrationModule } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';
import { appState } from './appState';

interface OpenedForm {
  formName: string;
  directedId: string;
  metadata: string[];
  applications: PreviaApplicationInformation[];
}

const isInstalled = simulatedState('phone.previa.isInstalled', () => true);
const forms = simulatedState<OpenedForm[]>('phone.previa.forms', () => [], { fleeting: true });

simulateModule<PreviaIntegrationModule>('PreviaIntegration', {
  isPreviaInstalled: async () => isInstalled.get(),

  async launchPreviaFeedbackForm(formName, directedId, metadata, applications) {
    if (!isInstalled.get()) return false;
    forms.update((earlier) => [...earlier, { formName, directedId, metadata, applications }]);
    appState.leaveFor({ name: 'Previa', shows: [formName, ...metadata].join(' · ') });
    return true;
  },
});

/** The testing app, which a new phone has. */
export const previa = {
  isInstalled: () => isInstalled.get(),
  setInstalled: (hasIt: boolean) => isInstalled.set(hasIt),
  /** The forms that were opened, the oldest first. */
  openedForms: (): readonly OpenedForm[] => forms.get(),
};
