import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { styledNavigationOptions, styledStackConfig } from '#ui/tokens';

export const Stack = createNativeStackNavigator();

/**
 * The stacks' default options. Pages draw their own headers. If one wants the stack's, its manifest
 * has to say so.
 */
export const stackOptions = {
  ...styledNavigationOptions,
  ...styledStackConfig,
  headerShown: false,
};
