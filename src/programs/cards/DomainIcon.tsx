import type { Domain } from '#platform/catalog';
import { MindfulnessPicture, RiDezExpDefaultThumb, TonePicture } from '#programs/pictures';
import { ActivityPicture, NutritionPicture, SleepPicture, type Picture } from '#ui/icons';

const PICTURES: Readonly<Record<Domain, Picture>> = {
  ACTIVITY: ActivityPicture,
  SLEEP: SleepPicture,
  NUTRITION: NutritionPicture,
  MINDFULNESS: MindfulnessPicture,
  TONE: TonePicture,
  FEATURED: RiDezExpDefaultThumb,
};

interface DomainIconProps {
  domain: Domain;
  width: number;
  height: number;
}

export function DomainIcon({ domain, width, height }: DomainIconProps) {
  const DomainPicture = PICTURES[domain];
  return <DomainPicture width={width} height={height} />;
}
