import { requireNativeComponent, type ViewProps } from 'react-native';

/** The reminders to take a body scan, as the native shell draws them. */
export const RemindersView = requireNativeComponent<ViewProps>('RemindersView');
