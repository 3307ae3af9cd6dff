import type { NotificationAnalyticsProps } from '#platform/analytics';
import type { Icon } from '#ui/icons';

/** A notice inside a page, where it stays until it's dismissed. */
export interface Banner {
  /**
   * The banner's id. Within a channel, a banner replaces the one with the same id. It's also part
   * of a metric's name.
   */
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
  /**
   * Whether the banner only explains or recommends something. A screen reader then doesn't announce
   * it.
   */
  isTip?: boolean;
  analyticsProps?: NotificationAnalyticsProps;
}
