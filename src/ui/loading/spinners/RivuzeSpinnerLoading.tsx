import { StyleSheet, View } from 'react-native';

import { RivuzeBaseComponent, type RivuzeBaseProps } from '#ui/base';
import { DeferredTimeRendering } from '#ui/layout';
import { rivuzeSpacing } from '#ui/tokens';

import { LoadedContent } from '../LoadedContent';
import { RivuzeActivityIndicator } from './RivuzeActivityIndicator';

/** A quicker load never flashes a spinner. */
const SPINNER_DELAY_MS = 350;

interface RivuzeSpinnerLoadingProps extends RivuzeBaseProps {
  loading?: boolean;
  /** False leaves out the spinner. The content is hidden while loading all the same. */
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
  // As high as its content, or as a container that has a height: a list in it can then scroll.
  content: { flexGrow: 1, flexShrink: 1 },
  layer: { position: 'absolute', inset: 0, marginTop: rivuzeSpacing.huge, pointerEvents: 'none' },
});
