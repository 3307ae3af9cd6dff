import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Text } from 'react-native';

import {
  rivuzeHeaderBackgroundStyle,
  rivuzeHeaderButtonColor,
  rivuzeHeaderFontChild,
} from './headerTokens';
import { rivuzeColorsV2 } from './rivuzeColorsV2';

/** Screen options for the header that a stack draws itself. */
export const styledNavigationOptions = {
  headerBackButtonDisplayMode: 'minimal',
  headerTintColor: rivuzeHeaderButtonColor,
  headerStyle: rivuzeHeaderBackgroundStyle.container,
  headerTitleAlign: 'center',
  headerTitleStyle: rivuzeHeaderFontChild,
  headerTitle: ({ children }) => (
    <Text role="heading" numberOfLines={1} style={rivuzeHeaderFontChild}>
      {children}
    </Text>
  ),
} satisfies NativeStackNavigationOptions;

/** Screen options for the background behind a stack's pages. */
export const styledStackConfig = {
  contentStyle: { backgroundColor: rivuzeColorsV2.coreWhite },
} satisfies NativeStackNavigationOptions;
