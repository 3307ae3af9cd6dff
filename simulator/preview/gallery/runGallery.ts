import { AppRegistry } from 'react-native';
import { enableScreens } from 'react-native-screens';

import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { followPhoneTimeZone } from '#native';

import { Gallery } from './Gallery';

/** Runs the kit on the phone in place of the application, of which it loads nothing. */
export function runGallery(): void {
  enableScreens(true);
  followPhoneTimeZone();
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  AppRegistry.registerComponent('Gallery', () => Gallery);
  AppRegistry.runApplication('Gallery', { rootTag: document.getElementById('application') });
}
