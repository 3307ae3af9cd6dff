import { viewsIn, type ViewNode } from '../views/ViewNode';

const isPage = ({ kind }: ViewNode) => kind === 'RNSScreen';
const refusesSwipe = (view: ViewNode) => isPage(view) && view.props.gestureEnabled === false;

/**
 * Finds a page that an iPhone would close under a finger. Each stack of pages there asks only its own
 * topmost one, and not those of a stack within it.
 */
export function findSwipe({ kind, children }: ViewNode): string | undefined {
  const top = children.findLast(isPage);
  if (kind !== 'RNSScreenStack' || !top || top === children.find(isPage) || refusesSwipe(top)) {
    return undefined;
  }
  if (top.props.fullScreenSwipeEnabled !== 'false') {
    return 'From iOS 26 on, a drag to the right closes the page.';
  }
  return [...viewsIn(top)].some(refusesSwipe)
    ? 'A swipe back closes the whole inner stack, though its page refuses that.'
    : undefined;
}
