import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { RivuzeBaseComponent, type RivuzeBaseProps } from '#ui/base';

import { LoadedContent } from '../LoadedContent';
import {
  RivuzeSkeletonLoadingContainer,
  type SkeletonBarsProps,
} from './RivuzeSkeletonLoadingContainer';

interface RivuzeSkeletonLoadingProps extends RivuzeBaseProps, SkeletonBarsProps {
  loading?: boolean;
  /** Whether to show the bars. The content is hidden while loading in any case. */
  visible?: boolean;
  expandToFill?: boolean;
}

/** Covers its content with bars while that loads. By default, a bar has the content's size. */
export function RivuzeSkeletonLoading({
  loading = false,
  visible = true,
  expandToFill = false,
  lines,
  lineSpacing,
  width,
  height,
  showImmediately,
  children,
  ...baseProps
}: RivuzeSkeletonLoadingProps) {
  const [measured, setMeasured] = useState({ width: 0, height: 0 });

  return (
    <RivuzeBaseComponent {...baseProps} aria-live="polite">
      <LoadedContent
        loading={loading}
        style={expandToFill && styles.filling}
        onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout)}
      >
        {children}
      </LoadedContent>
      {loading && visible && (
        <RivuzeSkeletonLoadingContainer
          containerStyle={StyleSheet.absoluteFill}
          lines={lines}
          lineSpacing={lineSpacing}
          width={width ?? measured.width}
          height={height ?? measured.height}
          showImmediately={showImmediately}
        />
      )}
    </RivuzeBaseComponent>
  );
}

const styles = StyleSheet.create({
  filling: {
    width: '100%',
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
