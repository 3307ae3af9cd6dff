import { StyleSheet, View } from 'react-native';

import { RivuzeBaseComponent, type RivuzeBaseProps } from '#ui/base';
import { DeferredTimeRendering } from '#ui/layout';
import { rivuzeSpacing } from '#ui/tokens';

import { LoadedContent } from '../LoadedContent';
import { RivuzeActivityIndicator } from './RivuzeActivityIndicator';

/** The delay before the spinner shows, so that a quick load doesn't make it flash. */
const SPINNER_DELAY_MS = 350;

interface RivuzeSpinnerLoadingProps extends RivuzeBaseProps {
  loading?: boolean;
  /** Whether to show the spinner. The content is hidden while loading in any case. */
  visible?: boolean;
}

/** A spinner over content of unknown shape, while that loads. */
export function RivuzeSpinnerLoading({
  loading = false,
  visible = true,
  children,
  ...baseProps
}: RivuzeSpinnerLoadingProps) {
  return (
    <RivuzeBaseComponent
      {...baseProps}
      aria-live="polite"
      accessibilityElementsHidden={false}
      enableiOSA11yForStore
    >
      <LoadedContent loading={loading} style={styles.content}>
        {children}
      </LoadedContent>
      {loading && visible && (
        <View style={styles.layer}>
          <DeferredTimeRendering delayMs={SPINNER_DELAY_MS}>
            <RivuzeActivityIndicator />
          </DeferredTimeRendering>
        </View>
      )}
    </RivuzeBaseComponent>
  );
}

const styles = StyleSheet.create({
  // This makes it as high as its content, or as a container with a fixed height, so that a list in
  // it can scroll.
  content: { flexGrow: 1, flexShrink: 1 },
  layer: { position: 'absolute', inset: 0, marginTop: rivuzeSpacing.huge, pointerEvents: 'none' },
});
