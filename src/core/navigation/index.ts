// Functions for moving between pages.
export type { PageName, PageParams } from './pages/PageParams';
export { createNavigationAPIs } from './service/createNavigationAPIs';
export {
  back,
  debugNavigate,
  liveNavigate,
  navigate,
  navigateByName,
  popTo,
  replace,
  replaceByName,
  type LivePageName,
} from './service/navigate';

// Functions for use inside a page.
export type { PageHandle } from './pages/PageHandle';
export {
  useIsAttended,
  useIsPageFocused,
  useOptionalPageHandle,
  usePageEvent,
  usePageHandle,
  usePageParams,
} from './pages/pageHooks';
export { useSystemBack } from './pages/useSystemBack';

// Functions for experiences.
export type { AppExperience } from './experience/AppExperience';
export {
  getCurrentAppExperience,
  resetAppExperienceStateMachine,
  useAppExperience,
} from './experience/experienceMachine';
export { isLoggedInWithRetries } from './experience/isLoggedInWithRetries';
export { navigateToNextTopLevelRoute } from './experience/navigateToNextTopLevelRoute';
export { navigateTopLevel } from './experience/navigateTopLevel';
export { installRoutingAnswers } from './experience/routingAnswers';
export { navigateToLoggedOutPage, useLoggedOutUserListener } from './experience/signOutRouting';

// Functions for links.
export { createDeepLinkingURIFromPageNameAndProps } from './links/customLinks';
export { handleDeepLinkingURI } from './links/handleDeepLinkingURI';
export { handleDeepLinkingUrl } from './links/handleDeepLinkingUrl';
export { handleOpenURL } from './links/handleOpenURL';
export { followLinks, useIncomingLinks } from './links/useIncomingLinks';

// Functions for building navigators.
export { createMainExperienceWrapperPages, createWrapperPages } from './pages/createWrapperPages';
export {
  PageFallbacksContext,
  type PageErrorViewProps,
  type PageFallbacks,
} from './pages/PageFallbacks';
export type { HomeTab, HomeTabName } from './service/HomeTab';
export { dangerouslyResetHomePageDomainTab, homeTabBarProps } from './service/homeTabBar';
export { callbackForUseIsNavigation6Enabled, isNavigation6Enabled } from './service/navigation6';
export { LegacyNavigationContainer } from './trees/LegacyNavigationContainer';
export { useNavigationContainerProps } from './trees/useNavigationContainerProps';
