import { NavigationContext } from '@react-navigation/native';
import { type ComponentType, type FunctionComponent, use, useLayoutEffect } from 'react';

/**
 * Turns a screen into a tab of the live mode, whose bar reads the title from the route's options.
 */
export function withLiveTabNavigation(Page: ComponentType, title: string): FunctionComponent {
  return function LiveTab() {
    const navigation = use(NavigationContext);
    useLayoutEffect(() => navigation?.setOptions({ title }), [navigation]);

    return <Page />;
  };
}
