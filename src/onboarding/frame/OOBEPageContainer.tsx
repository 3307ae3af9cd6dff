import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { isDebugBuild } from '#platform/utilities';
import { RivuzeOOBEScrollingPage, type RivuzeOOBEScrollingPageProps } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { OobeDebugButton } from './developer/OobeDebugButton';

export interface OOBEPageContainerProps extends Pick<
  RivuzeOOBEScrollingPageProps,
  'title' | 'description' | 'hideHeaderLeft' | 'contentStyleOverride' | 'testID' | 'children'
> {
  renderFooter?: () => ReactNode;
  /** In place of the back button, which shows by itself where a page lies beneath. */
  headerLeft?: () => ReactNode;
  /** In place of the usual one. Only a debug build shows either. */
  debugButton?: ReactNode;
}

/** The frame of an onboarding page. Content and footer have their gutters already. */
export const OOBEPageContainer = memo(function OOBEPageContainer({
  renderFooter,
  headerLeft,
  debugButton,
  ...page
}: OOBEPageContainerProps) {
  return (
    <RivuzeOOBEScrollingPage
      {...page}
      headerMode="Static"
      descriptionStyleOverride={styles.description}
      headerLeft={headerLeft?.()}
      headerRight={isDebugBuild() && (debugButton ?? <OobeDebugButton />)}
      footer={renderFooter?.()}
    />
  );
});

// The header's own padding makes up the rest of the space above.
const styles = StyleSheet.create({
  description: { marginTop: rivuzeSpacing.small, marginBottom: rivuzeSpacing.base },
});
