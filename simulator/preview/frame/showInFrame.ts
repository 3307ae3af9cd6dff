import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native-web';

/** Does what the native shell does on a phone, with an element in place of a root view's number. */
export function showInFrame(name: string, component: ComponentType): void {
  const rootTag = document.getElementById('application');
  if (!rootTag) throw new Error('The frame has no element for the application.');

  AppRegistry.registerComponent(name, () => component);
  AppRegistry.runApplication(name, { rootTag });
}
