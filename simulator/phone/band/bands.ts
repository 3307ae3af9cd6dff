// Loading this file gives the phone its modules.
import './connectivityModule';
import './notices';
import './pipeline/pipelineModules';
import { createBandControls } from './createBandControls';
import { BAND, BAND_WITH_SCREEN } from './models';

/** The band without a screen. It is in reach. */
export const band = createBandControls(BAND);
/** The band with a screen. It is out of reach at first. */
export const bandWithScreen = createBandControls(BAND_WITH_SCREEN);
