import { navigate } from '#core/navigation';
import { labPlatformDynamicLogEvent } from '#programs/base';

import type { ActiveLabInfo } from './getActiveLabInfo';

export function openProgram({ catalogExperiment, userExperimentWrapper }: ActiveLabInfo): void {
  const { contentId, revisionId, contentTitle, domain } = catalogExperiment;
  void labPlatformDynamicLogEvent('INTERACTION', {
    domainName: domain,
    eventAction: 'TAP',
    contentId,
    objectName: 'adherence_reminder_card_click',
    pageId: 'MyLabsProfilePage',
    objectType: 'BUTTON',
    objectValue: contentTitle,
  });
  navigate('MyLabsExperimentDetailPage', {
    catalogExperimentId: contentId,
    revisionId,
    userExperimentId: userExperimentWrapper.userExperimentInstance.experimentInstanceId,
  });
}
