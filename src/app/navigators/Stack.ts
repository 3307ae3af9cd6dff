import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { styledNavigationOptions, styledStackConfig } from '#ui/tokens';

export const Stack = createNativeStackNavigator();

/** Pages draw their own header. One that wants the stack's asks for it in its manifest's entry. */
export const stackOptions = {
  ...styledNavigationOptions,
  ...styledStackConfig,
  headerShown: false,
};
