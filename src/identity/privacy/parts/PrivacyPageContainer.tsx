import type { ReactNode } from 'react';

import { ClaimEditChildPage } from '#identity/verification';
import { RivuzeAccessoryRefreshControl } from '#ui/pages';

interface PrivacyPageContainerProps {
  pageTitle: string;
  /** In place of going back one page. */
  onHeaderLeftArrowPressed?: () => void;
  /** With it, the page can be pulled. */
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
