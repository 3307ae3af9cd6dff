import { labDomainDynamicLogEvent } from '#programs/base';

export const PAGE_ID = 'MyLabsRecipeDetailPage';

export function logButtonTap(objectName: string, objectValue: string): void {
  void labDomainDynamicLogEvent('INTERACTION', {
    objectName,
    eventAction: 'TAP',
    pageId: PAGE_ID,
    objectType: 'BUTTON',
    objectValue,
    contentType: 'RECIPE',
    domainName: 'NUTRITION',
  });
}
