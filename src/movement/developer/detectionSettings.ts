import { headAnklesProcessor, insideBoxProcessor } from '../capture/levelling';

export const DETECTION_RULES = [
  { name: 'All of the person', value: 'insideBox', processor: insideBoxProcessor },
  { name: 'Head and ankles', value: 'headAnkles', processor: headAnklesProcessor },
] as const;
export const POLL_INTERVALS_MS = [250, 500, 1000] as const;

export interface DetectionSettings {
  rule: (typeof DETECTION_RULES)[number];
  intervalMs: (typeof POLL_INTERVALS_MS)[number];
}

/** How the poll page looks for a person, as long as the run lasts. */
export const detectionSettings: { current: DetectionSettings } = {
  current: { rule: DETECTION_RULES[0], intervalMs: 500 },
};
