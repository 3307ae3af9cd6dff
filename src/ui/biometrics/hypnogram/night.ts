export interface HypnogramInterval {
  stage: string;
  /** The start of the night as an ISO text, like the end. */
  startTime: string;
  endTime: string;
}

export interface HypnogramData {
  /** The stages in order of time. An interval without a lane leaves a gap. */
  intervals?: readonly HypnogramInterval[] | null;
  /** Short periods awake, which are marked over the intervals. */
  blips?: readonly HypnogramInterval[] | null;
}

/** A sleep stage with its lane. */
export interface HypnogramStage {
  stage: string;
  title: string;
  popoverTitle?: string;
  /** Other titles for the night's first interval, and for its last. */
  popoverTitleAlts?: readonly string[];
  intervalColor: string;
  blipColor?: string;
  /** The color for time awake that doesn't matter on the page. */
  muteColor?: string;
  /**
   * The page whose time awake is highlighted. On "TimeToSleep", that's only the time before sleep;
   * elsewhere, it's all other time awake.
   */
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
