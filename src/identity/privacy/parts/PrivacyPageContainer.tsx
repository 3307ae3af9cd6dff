import type { ReactNode } from 'react';

import { ClaimEditChildPage } from '#identity/verification';
import { RivuzeAccessoryRefreshControl } from '#ui/pages';

interface PrivacyPageContainerProps {
  pageTitle: string;
  /** Replaces the back button's usual action. */
  onHeaderLeftArrowPressed?: () => void;
  /** Called when the page is pulled down. Without it, that isn't possible. */
  onRefresh?: () => void;
  refreshing?: boolean;
  children?: ReactNode;
}

export function PrivacyPageContainer({
  onRefresh,
  refreshing,
  ...page
}: PrivacyPageContainerProps) {
  const refreshControl = onRefresh && (
    <RivuzeAccessoryRefreshControl
      useRefreshing
      refreshing={refreshing}
      useRefreshCallback
      onRefresh={onRefresh}
    />
  );
  return <ClaimEditChildPage {...page} refreshControl={refreshControl} />;
}
