/*
 * Puts the sample graphs on one page, with a tab for each.
 */
import { MultiTabDebugPage } from '../MultiTabDebugPage';
import { EditableHypnogramDemo, HypnogramDemo } from './hypnogramDemos';
import { StepsDemo } from './StepsDemo';

/**
 * Only the selected tab's content is mounted, so a demo loses its state, such as a dragged
 * interval, when another tab is chosen.
 */
const TABS = [
  { title: 'Editable Hypnogram', key: 'Editable', content: <EditableHypnogramDemo /> },
  { title: 'Hypnogram', key: 'Hypnogrm', content: <HypnogramDemo /> },
  { title: 'Step', key: 'BiometricsStep', content: <StepsDemo /> },
];

export default function BiometricDetailPageDemo() {
  return <MultiTabDebugPage title="Detail graphs" pageDefinitions={TABS} />;
}
