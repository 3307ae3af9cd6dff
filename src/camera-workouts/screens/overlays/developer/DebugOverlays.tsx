import { AlgoPerformanceView } from './AlgoPerformanceView';
import { DebugTogglesButton } from './DebugTogglesButton';
import { DebugVolumeSliders } from './DebugVolumeSliders';
import { ExperienceInfoOverlay } from './ExperienceInfoOverlay';
import { SimulatedLevelerAngleSlider } from './SimulatedLevelerAngleSlider';
import { VideoInfoOverlay } from './VideoInfoOverlay';

/**
 * The tools with which testers watch and control a workout. Each only shows if its option is on.
 */
export const DebugOverlays = () => (
  <>
    <ExperienceInfoOverlay />
    <AlgoPerformanceView />
    <VideoInfoOverlay />
    <DebugTogglesButton />
    <SimulatedLevelerAngleSlider />
    <DebugVolumeSliders />
  </>
);
