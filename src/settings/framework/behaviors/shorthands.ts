import type { BehaviorPayload } from './BehaviorPayload';
import { ConstantValueBehavior } from './kinds/ConstantValueBehavior';
import { CustomCallbackBehavior } from './kinds/CustomCallbackBehavior';
import { SelectPropertyBehavior } from './kinds/SelectPropertyBehavior';

/** A behavior that opens a page. The parameters are sent as JSON. */
export function navigateBehavior(...target: [pageName: string, params?: object]): BehaviorPayload {
  return CustomCallbackBehavior.createPayload('RivuzeShellNavigation', 'navigate').take(
    ConstantValueBehavior.createPayload.tuple(...target),
  );
}

/**
 * Behaviors for a sheet's shared state: its value, and operations that set it to true and to false.
 */
export function switchesOf(visibility: BehaviorPayload) {
  const { select } = SelectPropertyBehavior.createPayload().take(visibility);
  const setWith = (callback: 'fixInputOfCallbackToTrue' | 'fixInputOfCallbackToFalse') =>
    CustomCallbackBehavior.createPayload('RivuzeSettingsShell', callback).take(select('setState'));

  return {
    visible: select('state'),
    show: setWith('fixInputOfCallbackToTrue'),
    hide: setWith('fixInputOfCallbackToFalse'),
  };
}
