// People are one flat shape each, without face or hair. The ground lies at 0.

import { Circle, G, Path } from 'react-native-svg';

export type Build = 'Female' | 'Male';

interface Proportions {
  shoulder: number;
  waist: number;
  hip: number;
  /** The trunk's width when it's seen from the side. */
  depth: number;
}

const BUILDS: Record<Build, Proportions> = {
  Female: { shoulder: 13, waist: 8, hip: 12, depth: 22 },
  Male: { shoulder: 18, waist: 13, hip: 12, depth: 27 },
};

const LEG = 13;
const ARM = 9;

interface Pose {
  legs: string;
  arms: string;
  head: readonly [x: number, y: number];
  /**
   * The trunk's path from the hips to the shoulders. Without it, the trunk is seen from the front.
   */
  trunk?: string;
  /** The height of the hips, for a trunk that is seen from the front. */
  seat?: number;
}

const POSES = {
  standing: ({ shoulder }) => ({
    legs: 'M-8-66-10-6M8-66l2 60',
    arms: `M${-shoulder}-108l-14 42M${shoulder}-108l14 42`,
    head: [0, -134],
    seat: -66,
  }),
  resting: ({ shoulder }) => ({
    legs: 'M-6-14Q-34-20-46-7L16-5M6-14q28-6 40 7L-16-5',
    arms: `M${-shoulder}-58-30-36-38-14M${shoulder}-58 30-36 38-14`,
    head: [0, -84],
    seat: -16,
  }),
  running: () => ({
    legs: 'M0-66l29 7 2 33M0-66l-13 31-29 20',
    trunk: 'M1-70l10-34',
    arms: 'M12-108l-36 8-8 24M12-108l15 23 22-10',
    head: [20, -133],
  }),
  lunging: () => ({
    legs: 'M0-56l34 4V-6M0-56l-20 36-32 14',
    trunk: 'M0-62v-34',
    arms: 'M-4-100-28-140M4-100l24-40',
    head: [0, -127],
  }),
  squatting: () => ({
    legs: 'M-2-6l20-32-34-8',
    trunk: 'M-14-52 0-82',
    arms: 'M4-90l42 4',
    head: [10, -114],
  }),
} satisfies Record<string, (build: Proportions) => Pose>;

/** The trunk from the front. Its line is 8 wide, which rounds the corners. */
function Front({ shoulder, waist, hip }: Proportions) {
  return (
    <Path
      d={`M${-shoulder}-44h${2 * shoulder}L${waist}-20 ${hip} 0H${-hip}L${-waist}-20z`}
      strokeWidth={8}
    />
  );
}

interface FigureProps {
  pose: keyof typeof POSES;
  build: Build;
  x: number;
  y: number;
  scale?: number;
  fill: string;
}

/** A person, about 150 high when standing. */
export function Figure({ pose, build, x, y, scale = 1, fill }: FigureProps) {
  const proportions = BUILDS[build];
  const { legs, trunk, arms, head, seat }: Pose = POSES[pose](proportions);
  const [headX, headY] = head;

  return (
    <G transform={`translate(${x} ${y}) scale(${scale})`}>
      <G fill="none" stroke={fill} strokeLinecap="round" strokeLinejoin="round">
        <Path d={legs} strokeWidth={LEG} />
        <Path d={arms} strokeWidth={ARM} />
        {trunk && <Path d={trunk} strokeWidth={proportions.depth} />}
      </G>
      {seat !== undefined && (
        <G transform={`translate(0 ${seat})`} fill={fill} stroke={fill} strokeLinejoin="round">
          <Front {...proportions} />
        </G>
      )}
      <Circle cx={headX} cy={headY} r={12} fill={fill} />
    </G>
  );
}
