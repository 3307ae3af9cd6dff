import { RivuzeFeedCard } from '#home/cards';

import { getString } from '../../strings';

export interface UlvetCardData {
  name: string;
}

export default function UlvetFeedCard({ name }: UlvetCardData) {
  return <RivuzeFeedCard testID="ulvet-card" header={getString('hello_user', { name })} />;
}
