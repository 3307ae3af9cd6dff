import { type AnyFunction, isFunction } from '../engine/values';
import type { Screen } from './createScreen';
import { measuring } from './measuring';
import type { ViewNode } from './ViewNode';

type Props = ViewNode['props'];

/**
 * A view that is still being built: React gives it its children one by one, before anybody sees it.
 */
interface OpenView extends ViewNode {
  children: ViewNode[];
}

export interface UiManager {
  /** The functions that React's renderer calls: `nativeFabricUIManager`. */
  binding: object;
  /** Sends the application an event from that view, or one without a view. */
  dispatch(view: ViewNode | undefined, eventName: string, payload: unknown): void;
}

const PRIORITIES = {
  unstable_DefaultEventPriority: 0,
  unstable_DiscreteEventPriority: 1,
  unstable_ContinuousEventPriority: 2,
  unstable_IdleEventPriority: 3,
};

/** Events that must not be combined. React draws their consequences at once. */
const DISCRETE = /^top(Touch|Press|Click|Change|Focus|Blur|Select|Submit|EndEditing|Key)/;

/** A text that can be selected is drawn like any other. */
const SELECTABLE_TEXT = 'RCTSelectableText';

/** The calls by which React's renderer builds a tree of views and puts it on the screen. */
export function createUiManager(screen: Screen): UiManager {
  let handleEvent: AnyFunction | undefined;
  let priority = PRIORITIES.unstable_DefaultEventPriority;
  /** The views that a phone has while a task draws others, which it adds after the task. */
  let existing: ReadonlySet<number> | undefined;

  function show(children: readonly ViewNode[]) {
    if (!existing) {
      existing = new Set(screen.tags());
      void Promise.resolve().then(() => {
        existing = undefined;
      });
    }
    screen.show(children);
  }

  function renew(view: ViewNode, props: Props, children: readonly ViewNode[]): OpenView {
    return { ...view, props: { ...view.props, ...props }, children: [...children] };
  }

  const binding = {
    ...PRIORITIES,
    unstable_getCurrentEventPriority: () => priority,

    createNode: (
      tag: number,
      kind: string,
      _root: number,
      props: Props,
      instance: unknown,
    ): OpenView => ({
      tag,
      kind: kind === SELECTABLE_TEXT ? 'RCTText' : kind,
      props: { ...props },
      children: [],
      instance,
    }),
    cloneNode: (view: ViewNode) => renew(view, {}, view.children),
    cloneNodeWithNewProps: (view: ViewNode, props: Props) => renew(view, props, view.children),
    cloneNodeWithNewChildren: (view: ViewNode, children: ViewNode[] = []) =>
      renew(view, {}, children),
    cloneNodeWithNewChildrenAndProps: (view: ViewNode, props: Props) => renew(view, props, []),
    appendChild(parent: OpenView, child: ViewNode) {
      parent.children.push(child);
      return parent;
    },

    createChildSet: (): ViewNode[] => [],
    appendChildToSet: (set: ViewNode[], child: ViewNode) => void set.push(child),
    completeRoot: (_root: number, set: ViewNode[]) => show(set),

    registerEventHandler(handler: unknown) {
      if (isFunction(handler)) handleEvent = handler;
    },
    // These commands have no effect here: to scroll, to take the focus, to be read out.
    dispatchCommand() {},
    sendAccessibilityEvent({ tag }: ViewNode) {
      if (existing && !existing.has(tag))
        throw new Error("The screen reader's focus is lost, as its view doesn't exist yet.");
    },
    setNativeProps() {},
    setIsJSResponder() {},
    configureNextLayoutAnimation: (_config: unknown, onEnd: unknown) => {
      if (isFunction(onEnd)) onEnd();
    },
    findShadowNodeByTag_DEPRECATED: (tag: number) => screen.find(tag)?.view ?? null,
    ...measuring(screen),
  };

  return {
    binding,
    dispatch(view, eventName, payload) {
      priority = DISCRETE.test(eventName)
        ? PRIORITIES.unstable_DiscreteEventPriority
        : PRIORITIES.unstable_DefaultEventPriority;
      try {
        handleEvent?.(view?.instance ?? null, eventName, payload);
      } finally {
        priority = PRIORITIES.unstable_DefaultEventPriority;
      }
    },
  };
}
