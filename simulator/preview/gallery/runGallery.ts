import { enableScreens } from 'react-native-screens';

import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { followPhoneTimeZone } from '#native';

import { showInFrame } from '../frame/showInFrame';
import { Gallery } from './Gallery';

/** Runs the kit on the phone in place of the application, of which it loads nothing. */
export function runGallery(): void {
  enableScreens(true);
  followPhoneTimeZone();
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  showInFrame('Gallery', Gallery);
}
