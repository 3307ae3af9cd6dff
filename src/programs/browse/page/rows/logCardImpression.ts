import { labDomainDynamicLogEvent, type ContentCardData } from '#programs/base';

interface Impression {
  objectName: string;
  /** The value to log for a card without a title. */
  objectValue: string;
  isFirstView: boolean;
  /** The card's place on the page. */
  place: Record<string, string>;
}

export function logCardImpression(
  { domainId, contentId, revisionId, contentType, title }: ContentCardData,
  { objectName, objectValue, isFirstView, place }: Impression,
): void {
  void labDomainDynamicLogEvent('IMPRESSION', {
    domainName: domainId,
    contentId,
    contentVersionId: revisionId,
    contentType,
    objectType: 'CARD',
    objectName,
    objectValue: title || objectValue,
    isFirstView: isFirstView ? '1' : '0',
    isPressable: '1',
    ...place,
  });
}
