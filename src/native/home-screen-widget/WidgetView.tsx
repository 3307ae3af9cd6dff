import { requireNativeComponent, type ViewProps } from 'react-native';

/** The home-screen widget, as the native shell draws it. */
export const WidgetView = requireNativeComponent<ViewProps>('WidgetView');
