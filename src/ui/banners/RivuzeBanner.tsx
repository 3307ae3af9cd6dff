import { type PropsWithChildren, useState } from 'react';

import type { Banner } from './Banner';
import { BannerPanel } from './BannerPanel';

/** A fixed banner of a page. Its dismiss icon closes it. */
export function RivuzeBanner(props: PropsWithChildren<Banner>) {
  const [closedID, setClosedID] = useState<string>();
  if (closedID === props.bannerID) return null;

  return <BannerPanel {...props} close={() => setClosedID(props.bannerID)} />;
}
