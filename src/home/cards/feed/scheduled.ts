import { navigateByName } from '#core/navigation';

import type { RivuzeFeedSinglePromoCardProps } from './RivuzeFeedSinglePromoCard';

const USUAL_RATIO = 16 / 9;

/** Properties of both cards for the server's own content. */
export interface ScheduledCardProps {
  cardKey?: string;
  headerText?: string;
  titleText?: string;
  description?: string;
  navigationAction: { text: string; navigateToPage: string; navigateOptions?: object };
  testID?: string;
}

export function toPromoProps(props: ScheduledCardProps): RivuzeFeedSinglePromoCardProps {
  return {
    cardKey: props.cardKey,
    headerText: props.headerText,
    contentHeadlineText: props.titleText,
    contentCopyText: props.description,
    footerLinkText: props.navigationAction.text,
    testID: props.testID,
  };
}

export function openPageOf({ navigationAction }: ScheduledCardProps): void {
  navigateByName(navigationAction.navigateToPage, navigationAction.navigateOptions);
}

/**
 * Gives a usable ratio, whatever the server sends. Without one, the picture would have no height.
 */
export function usableRatio(ratio: number | undefined): number {
  return ratio !== undefined && Number.isFinite(ratio) && ratio > 0 ? ratio : USUAL_RATIO;
}
