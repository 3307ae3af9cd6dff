// Page layouts. Each avoids the status bar, the home bar and the keyboard by itself.
export { RivuzeChildPageContainer } from './fixedPages';
export { FlashListRow } from './list/FlashListRow';
export {
  RivuzeScrollingPageList,
  type ScrollingPageListHandle,
  type ScrollingPageListItem,
} from './list/RivuzeScrollingPageList';
export { CollapseSection } from './CollapseSection';
export { RivuzeDeveloperPage } from './RivuzeDeveloperPage';
export { RivuzeDeveloperTextField } from './RivuzeDeveloperTextField';
export {
  RivuzeOOBEScrollingPage,
  type RivuzeOOBEScrollingPageProps,
} from './RivuzeOOBEScrollingPage';
export { type HeaderMode, RivuzeScrollingPage } from './scrolling/RivuzeScrollingPage';
export {
  RivuzeNavigationScrollingChildPage,
  RivuzeScrollingChildPage,
  type RivuzeScrollingChildPageProps,
  RivuzeScrollingParentPage,
} from './scrolling/scrollingPages';
export { LightStatusBar } from './frame/LightStatusBar';
export { usePageInsets } from './frame/usePageInsets';

export { checkAndShowNoInternetToast } from './refresh/checkAndShowNoInternetToast';
export { RivuzeAccessoryRefreshControl, RivuzeRefreshControl } from './refresh/refreshControls';

export { FirstView, PageMessage, PictureSpace } from '#ui/first-view';
export { RivuzeBasicErrorPage } from './messages/RivuzeBasicErrorPage';
export {
  type NetworkErrorType,
  RivuzeFullPageErrorMessage,
} from './messages/RivuzeFullPageErrorMessage';

export { createOriginSafelistValidator, isHttpsAddress } from './web/locationValidators';
export { RivuzeBaseWebView } from './web/RivuzeBaseWebView';
export { RivuzeCorvaneCSWebView, type WebViewPageParams } from './web/RivuzeCorvaneCSWebView';

export { KeepScreenAliveView } from './live/KeepScreenAliveView';
export { RivuzeLivePageContentWrapper } from './live/RivuzeLivePageContentWrapper';
export { RivuzeLivePagesContext, RivuzeLivePagesProvider } from './live/RivuzeLivePagesProvider';
export { withLiveTabNavigation } from './live/withLiveTabNavigation';

export { PageWithoutProps } from './PageWithoutProps';
export { RivuzeDeregistrationPage } from './removing/RivuzeDeregistrationPage';
