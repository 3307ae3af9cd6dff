import { AlgoPerformanceView } from './AlgoPerformanceView';
import { DebugTogglesButton } from './DebugTogglesButton';
import { DebugVolumeSliders } from './DebugVolumeSliders';
import { ExperienceInfoOverlay } from './ExperienceInfoOverlay';
import { SimulatedLevelerAngleSlider } from './SimulatedLevelerAngleSlider';
import { VideoInfoOverlay } from './VideoInfoOverlay';

/** Lets a tester watch and steer a workout. Each part shows only if its option is on. */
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
