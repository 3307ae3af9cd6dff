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
  /** Replaces the back button, which only shows if there's a page below. */
  headerLeft?: () => ReactNode;
  /** Replaces the usual debug button. Both only show in debug builds. */
  debugButton?: ReactNode;
}

/** The frame of an onboarding page. Content and footer already have their margins. */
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

// The header's own padding adds the rest of the space above.
const styles = StyleSheet.create({
  description: { marginTop: rivuzeSpacing.small, marginBottom: rivuzeSpacing.base },
});
