import { AccountSection } from './AccountSection';
import { ApplicationSection } from './ApplicationSection';
import { ClockSection } from './ClockSection';
import { DeviceSection } from './DeviceSection';
import { NetworkSection } from './NetworkSection';
import { ServicesSection } from './ServicesSection';
import { StepsSection } from './StepsSection';
import { StorageSection } from './StorageSection';

/** The panel, in its order. A section reads the simulator as it draws, and needs no hook. */
export const sections = {
  ApplicationSection,
  DeviceSection,
  AccountSection,
  NetworkSection,
  ClockSection,
  ServicesSection,
  StorageSection,
  StepsSection,
};
