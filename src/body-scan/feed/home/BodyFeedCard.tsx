import { IconBodyActive, RivuzeFeedCard, type RivuzeFeedCardProps } from '#home/cards';

import { vbcLocalization } from '../../strings';

export function BodyFeedCard(props: RivuzeFeedCardProps) {
  return (
    <RivuzeFeedCard
      header={vbcLocalization('vbc_domain_page_header')}
      headerIcon={IconBodyActive}
      {...props}
    />
  );
}
