import {
  Children,
  type ComponentType,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useState,
} from 'react';

import { monotonicNow } from '#platform/utilities';

import {
  useDeferredFrameRendering,
  useDeferredInteractionsRendering,
  useDeferredTimeRendering,
} from './readiness';

interface DeferredProps {
  /** Called with the milliseconds that the children had to wait. Not called in gradual mode. */
  onDeferringDone?: (elapsedMs: number) => void;
  children?: ReactNode;
}

interface DelayedProps extends DeferredProps {
  delay?: number;
}

interface DeferredFrameRenderingProps extends DeferredProps {
  delayFrames?: number;
  /** Gradual mode: the number of frames between two children. */
  gradualDeferringDelayFrames?: number;
}

interface DeferredTimeRenderingProps extends DeferredProps {
  delayMs?: number;
  /** Gradual mode: the time between two children. */
  gradualDeferringDelayMs?: number;
}

/** Draws its children after some frames. */
export function DeferredFrameRendering({
  delayFrames,
  gradualDeferringDelayFrames,
  ...rest
}: DeferredFrameRenderingProps) {
  return defer(AfterFrames, { ...rest, delay: delayFrames }, gradualDeferringDelayFrames);
}

/** Draws its children after some time. */
export function DeferredTimeRendering({
  delayMs,
  gradualDeferringDelayMs,
  ...rest
}: DeferredTimeRenderingProps) {
  return defer(AfterTime, { ...rest, delay: delayMs }, gradualDeferringDelayMs);
}

/** Draws its children once the application has nothing more urgent to do. */
export function DeferredInteractionsRendering(props: DeferredProps) {
  return <WhenReady {...props} isReady={useDeferredInteractionsRendering()} />;
}

function defer(After: ComponentType<DelayedProps>, props: DelayedProps, step?: number): ReactNode {
  if (step === undefined) return <After {...props} />;

  const { delay, children } = props;
  if (!Array.isArray(children)) return children;
  return Children.map<ReactNode, ReactNode>(children, (child, index) => (
    <After delay={delay === undefined ? undefined : delay + step * index}>{child}</After>
  ));
}

function AfterFrames({ delay, ...rest }: DelayedProps) {
  return <WhenReady {...rest} isReady={useDeferredFrameRendering(delay)} />;
}

function AfterTime({ delay, ...rest }: DelayedProps) {
  return <WhenReady {...rest} isReady={useDeferredTimeRendering(delay)} />;
}

function WhenReady({ isReady, onDeferringDone, children }: DeferredProps & { isReady: boolean }) {
  const [startedAt] = useState(monotonicNow);
  const report = useEffectEvent(() => onDeferringDone?.(monotonicNow() - startedAt));

  useEffect(() => {
    if (isReady) report();
  }, [isReady]);

  return isReady ? children : null;
}
