import yoga from 'yoga-layout/asmjs-sync';

import { viewsInSight } from '../touch/viewsInFront';
import { createLayout } from '../views/createLayout';
import type { LayOut, Screen } from '../views/createScreen';
import type { ViewNode } from '../views/ViewNode';

let layOutAsBrowsers: LayOut | undefined;

const grows = ({ props }: ViewNode) => Number(props.flexGrow ?? props.flex) > 0;

/**
 * Finds a view that is larger on a phone than in a browser. React Native may give a growing view all
 * the room there is, even if what's around it should only be as large as its content.
 */
export function findStretched(screen: Screen): ViewNode | undefined {
  const root = screen.root();
  const window = screen.frameOf(root.tag);
  if (!window) return undefined;

  layOutAsBrowsers ??= createLayout(window, yoga.ERRATA_ALL - yoga.ERRATA_STRETCH_FLEX_BASIS);
  const frames = layOutAsBrowsers(root);
  return viewsInSight(root)
    .filter(grows)
    .findLast(({ tag }) => {
      const [shown, usual] = [screen.frameOf(tag), frames.get(tag)];
      if (!shown || !usual) return false;
      // One point may come from rounding.
      return Math.max(shown.width - usual.width, shown.height - usual.height) > 1;
    });
}
