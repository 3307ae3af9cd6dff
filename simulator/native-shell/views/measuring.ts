import type { AnyFunction } from '../engine/values';
import type { Screen } from './createScreen';
import type { Frame, ViewNode } from './ViewNode';

const NOWHERE: Frame = { left: 0, top: 0, width: 0, height: 0 };

/** The calls by which an application asks where its views lie. */
export function measuring(screen: Screen) {
  const frameOf = ({ tag }: ViewNode) => screen.frameOf(tag) ?? NOWHERE;

  return {
    measure(view: ViewNode, answer: AnyFunction) {
      const { left, top, width, height } = frameOf(view);
      const parent = screen.find(view.tag)?.parent;
      const origin = parent ? frameOf(parent) : NOWHERE;
      answer(left - origin.left, top - origin.top, width, height, left, top);
    },
    measureInWindow(view: ViewNode, answer: AnyFunction) {
      const { left, top, width, height } = frameOf(view);
      answer(left, top, width, height);
    },
    measureLayout(view: ViewNode, reference: ViewNode, fail: AnyFunction, answer: AnyFunction) {
      if (!screen.frameOf(view.tag) || !screen.frameOf(reference.tag)) {
        fail();
        return;
      }
      const { left, top, width, height } = frameOf(view);
      const origin = frameOf(reference);
      answer(left - origin.left, top - origin.top, width, height);
    },
    getBoundingClientRect(view: ViewNode) {
      const { left, top, width, height } = frameOf(view);
      return [left, top, width, height];
    },
  };
}
