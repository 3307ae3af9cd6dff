import {
  CommonActions,
  useNavigation,
  useRoute,
  type NavigationAction,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native';
import { useMemo } from 'react';

export interface OnboardingStack {
  /**
   * Whether the calling route is the topmost of the stack. Pages that cover onboarding don't count.
   */
  isOwnRouteOnTop: () => boolean;
  push: (name: string) => void;
  /** Replaces all routes with these, which are opened again. */
  reset: (names: readonly string[]) => void;
}

/**
 * Navigation for a route of the onboarding stack. It always affects that stack, whatever is in
 * front.
 */
export function useOnboardingStack(): OnboardingStack {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { key } = useRoute();

  return useMemo(() => {
    const dispatch = (action: NavigationAction) =>
      navigation.dispatch({ ...action, target: navigation.getState().key });

    return {
      isOwnRouteOnTop: () => navigation.getState().routes.at(-1)?.key === key,
      push: (name) => dispatch(CommonActions.navigate(name)),
      reset(names) {
        if (names.length === 0) throw new Error('Attempted to reset stack with no page');
        const routes = names.map((name) => ({ name }));
        dispatch(
          CommonActions.reset({ ...navigation.getState(), index: routes.length - 1, routes }),
        );
      },
    };
  }, [navigation, key]);
}
