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
  /** Whether the route that has asked is the topmost. A page that covers onboarding doesn't count. */
  isOwnRouteOnTop: () => boolean;
  push: (name: string) => void;
  /** Leaves exactly these routes, each opened anew. */
  reset: (names: readonly string[]) => void;
}

/** For a route of the onboarding stack. Its moves act on that stack, whatever else is in front. */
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
