import { RivuzeAsset } from '#ui/loading';

import { RivuzeFeedSinglePromoCard } from './RivuzeFeedSinglePromoCard';
import { openPageOf, toPromoProps, usableRatio, type ScheduledCardProps } from './scheduled';

export interface RivuzeFeedScheduledCardProps extends ScheduledCardProps {
  imageUrl?: string;
  /** The image's width divided by its height. */
  imageAspectRatio?: number;
}

/** A picture from the server, which opens the page of its action. */
export function RivuzeFeedScheduledCard(props: RivuzeFeedScheduledCardProps) {
  const { imageUrl, imageAspectRatio } = props;

  return (
    <RivuzeFeedSinglePromoCard {...toPromoProps(props)} onFooterPress={() => openPageOf(props)}>
      {!!imageUrl && (
        <RivuzeAsset type="image" src={imageUrl} fullWidthRatio={usableRatio(imageAspectRatio)} />
      )}
    </RivuzeFeedSinglePromoCard>
  );
}
