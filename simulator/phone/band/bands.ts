// Loading it gives the phone its modules.
import './connectivityModule';
import './notices';
import './pipeline/pipelineModules';
import { createBandControls } from './createBandControls';
import { BAND, BAND_WITH_SCREEN } from './models';

/** Without a screen, and in reach. */
export const band = createBandControls(BAND);
/** Out of reach at first. */
export const bandWithScreen = createBandControls(BAND_WITH_SCREEN);
