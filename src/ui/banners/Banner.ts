import type { NotificationAnalyticsProps } from '#platform/analytics';
import type { Icon } from '#ui/icons';

/** A notice inside a page, where it stays until it's dismissed. */
export interface Banner {
  /** Within a channel, a banner replaces the one of the same id. Also part of a metric's name. */
  bannerID: string;
  testID?: string;
  headerText?: string;
  bodyText: string;
  /** A link under the text, which runs `onBannerPress`. */
  actionText1?: string;
  actionIconType?: 'none' | 'caret' | 'dismiss';
  bannerIcon?: Icon;
  onBannerPress?: () => void;
  /** Called after the dismiss icon has closed the banner. */
  onDismiss?: () => void;
  overrideBorderPaddingContainerStyle?: 'no-horozontal-padding';
  /** It explains or recommends something: nobody hears it before they come to it. */
  isTip?: boolean;
  analyticsProps?: NotificationAnalyticsProps;
}
