import { RivuzeBanner } from '#ui/banners';

import type { SlotBannerProps } from './BannerWidget';

export default function SlotBanner(props: SlotBannerProps) {
  return (
    <RivuzeBanner
      bannerID={props.uniqueKey}
      testID={props.uniqueKey}
      headerText={props.headerText}
      bodyText={props.bodyText}
      onBannerPress={props.onBannerPress}
      actionIconType={props.actionIconType?.type ?? 'none'}
      overrideBorderPaddingContainerStyle="no-horozontal-padding"
    />
  );
}
