import { AccessoryChoicePage } from './AccessoryChoicePage';
import { AlertPage } from './AlertPage';
import { HealthStorePrompt } from './HealthStorePrompt';
import { InAppBrowserPage } from './InAppBrowserPage';
import { Notices } from './Notices';
import { NotificationPrompt } from './NotificationPrompt';
import { OtherApplicationPage } from './OtherApplicationPage';
import { PermissionPage } from './PermissionPage';
import { PinPage } from './PinPage';
import { SignInPage } from './SignInPage';
import { Speaker } from './Speaker';
import { VideoPlayerPage } from './VideoPlayerPage';

/**
 * The phone's own pages, which lie over the application: a later one over an earlier one. Each
 * draws nothing while it is closed.
 */
export const systemPages = {
  AlertPage,
  Speaker,
  VideoPlayerPage,
  InAppBrowserPage,
  SignInPage,
  PinPage,
  AccessoryChoicePage,
  PermissionPage,
  NotificationPrompt,
  HealthStorePrompt,
  Notices,
  OtherApplicationPage,
};
