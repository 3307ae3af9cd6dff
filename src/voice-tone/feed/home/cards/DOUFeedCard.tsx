import { DateTime } from 'luxon';
import { useEffect } from 'react';

import { RivuzeFeedCard, type RivuzeFeedCardProps, useIsOutOfSight } from '#home/cards';

import { getDOUCardFirstShownTimestamp, setDOUCardFirstShownTimestamp } from '../../../data/band';
import { VbmBatteryLife } from '../../../pictures';
import { navigateToBandGuide } from '../../../screens/education';
import { vbmL10n } from '../../../strings';
import { shouldDOUCardBeShown } from '../rules';

const PICTURE = { width: 123, height: 116 };

/**
 * Stores when the card first showed. After a visit to tone, home may still show a card that is no
 * longer due.
 */
async function noteFirstShown() {
  if ((await getDOUCardFirstShownTimestamp()) !== null || !(await shouldDOUCardBeShown())) return;
  await setDOUCardFirstShownTimestamp(DateTime.utc().toISO());
}

/**
 * A card with advice on saving the battery that listening uses. It disappears a week after it was
 * first seen.
 */
export default function DOUFeedCard(props: RivuzeFeedCardProps) {
  const isOutOfSight = useIsOutOfSight();
  useEffect(() => {
    if (!isOutOfSight) void noteFirstShown();
  }, [isOutOfSight]);

  return (
    <RivuzeFeedCard
      {...props}
      title={vbmL10n.getString('feed_dou_card_sub_header_text')}
      message={vbmL10n.getString('feed_dou_card_content_text')}
      footer={vbmL10n.getString('feed_dou_card_footer_link_text')}
      columnConfig="4-2-Col"
      rightColumn={<VbmBatteryLife {...PICTURE} />}
      onPress={navigateToBandGuide}
    />
  );
}
