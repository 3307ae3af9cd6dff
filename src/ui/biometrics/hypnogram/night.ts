export interface HypnogramInterval {
  stage: string;
  /** ISO texts. */
  startTime: string;
  endTime: string;
}

export interface HypnogramData {
  /** In the order of time. One whose stage has no lane leaves a gap. */
  intervals?: readonly HypnogramInterval[] | null;
  /** Short wakings, marked over the intervals. */
  blips?: readonly HypnogramInterval[] | null;
}

/** One lane. */
export interface HypnogramStage {
  stage: string;
  title: string;
  popoverTitle?: string;
  /** For the night's first interval, and for its last. */
  popoverTitleAlts?: readonly string[];
  intervalColor: string;
  blipColor?: string;
  /** For time awake that isn't the matter. */
  muteColor?: string;
  /** On "TimeToSleep" only the time before sleep is the matter; elsewhere only wakings are. */
  wakeStagePage?: string;
}

export type Night = HypnogramData | null | undefined;

function createRivuzeHypnogramIsFirst(data: Night): (index: number) => boolean {
  return (index) => index === 0 && Boolean(data?.intervals?.length);
}

function createRivuzeHypnogramIsLast(data: Night): (index: number) => boolean {
  return (index) => index >= 0 && index + 1 === data?.intervals?.length;
}

export function getPopoverTitle(stage: HypnogramStage, index: number, data: Night): string {
  const [whenFirst, whenLast] = stage.popoverTitleAlts ?? [];
  const usual = stage.popoverTitle ?? stage.title;

  if (createRivuzeHypnogramIsFirst(data)(index)) return whenFirst ?? usual;
  return createRivuzeHypnogramIsLast(data)(index) ? (whenLast ?? usual) : usual;
}

export function getIntervalColor(stage: HypnogramStage, index: number, data: Night): string {
  const isFirst = createRivuzeHypnogramIsFirst(data)(index);
  const isAtAnEnd = isFirst || createRivuzeHypnogramIsLast(data)(index);
  const isMuted = stage.wakeStagePage === 'TimeToSleep' ? !isFirst : isAtAnEnd;
  return (isMuted && stage.muteColor) || stage.intervalColor;
}
