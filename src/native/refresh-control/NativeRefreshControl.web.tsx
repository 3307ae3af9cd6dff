import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps } from 'react-native';

import { FULL_PULL, watchForPull } from './watchForPull.web';

const ANCHOR: CSSProperties = { position: 'sticky', top: 0, zIndex: 1, height: 0 };
const DISC: CSSProperties = {
  position: 'absolute',
  left: 'calc(50% - 20px)',
  display: 'grid',
  placeItems: 'center',
  width: 40,
  height: 40,
  padding: 0,
  border: 0,
  borderRadius: 20,
  background: 'white',
  boxShadow: '0 1px 4px #00000040',
};
/** The button is invisible and can't be touched, but scripts can press it. */
const AT_REST: CSSProperties = {
  ...DISC,
  left: 12,
  width: 2,
  height: 2,
  opacity: 0,
  overflow: 'hidden',
};

/**
 * A refresh control for browsers, as the toolkit's own draws nothing there. It's also a button, for
 * keyboards and tests.
 */
export function NativeRefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  tintColor,
  colors,
  progressViewOffset = 0,
  testID,
}: RefreshControlProps) {
  const anchor = useRef<HTMLDivElement>(null);
  const [pulled, setPulled] = useState(0);
  const [isFocused, setIsFocused] = useState(false);

  function refresh() {
    if (!refreshing) void onRefresh?.();
  }

  const onRelease = useEffectEvent((isFarEnough: boolean) => {
    setPulled(0);
    if (isFarEnough) refresh();
  });

  useEffect(() => {
    const scroller = enabled ? anchor.current?.parentElement : undefined;
    return scroller
      ? watchForPull(scroller, {
          onMove: setPulled,
          onRelease: (isFarEnough) => onRelease(isFarEnough),
        })
      : undefined;
  }, [enabled]);

  if (!enabled) return null;

  const share = refreshing || isFocused ? 1 : Math.min(1, pulled / FULL_PULL);
  return (
    <div ref={anchor} style={ANCHOR}>
      <button
        type="button"
        aria-label="Refresh"
        aria-busy={refreshing}
        data-testid={testID}
        style={
          share > 0
            ? { ...DISC, top: progressViewOffset - 40 + 56 * share, opacity: share }
            : { ...AT_REST, top: progressViewOffset + 12 }
        }
        onClick={refresh}
        onMouseDown={(event) => event.preventDefault()}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
      >
        {share > 0 && (
          <ActivityIndicator
            aria-hidden
            animating={refreshing}
            hidesWhenStopped={false}
            color={tintColor ?? colors?.[0] ?? 'gray'}
          />
        )}
      </button>
    </div>
  );
}
