import { Circle, Path, Rect } from 'react-native-svg';

import { importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const { main, dark } = pictureTones.band;

/** A path toward the rising sun. The sky is high enough for any phone. */
export const MorningHills = importSvg({
  width: 390,
  height: 600,
  draw: () => (
    <>
      <Rect width={390} height={600} fill={colors.desert200} />
      <Circle cx={266} cy={424} r={52} fill={colors.desert300} />
      <Path
        d="M0 450C50 404 118 398 176 440C226 416 312 408 390 458V600H0Z"
        fill={colors.brand350}
      />
      <Path
        d="M0 494C70 446 160 458 226 494C280 462 342 466 390 486V600H0Z"
        fill={colors.toneDomain}
      />
      <Path d="M0 552C110 514 250 526 390 566V600H0Z" fill={main} />
      <Path
        d="M226 494C200 500 204 512 232 522C262 534 232 548 208 562C190 573 184 586 186 600H250C242 584 250 574 266 560C290 538 274 522 244 513C226 507 222 500 236 489Z"
        fill={colors.desert100}
      />
      <Path d="M82 486 100 552H64ZM114 508 128 554H100Z" fill={dark} />
    </>
  ),
});

/** The same landscape at dusk. The middle is dark enough for white text. */
export const EveningHills = importSvg({
  width: 390,
  height: 740,
  draw: () => (
    <>
      <Rect width={390} height={740} fill={colors.space200} />
      <Circle cx={272} cy={214} r={40} fill={colors.desert200} />
      <Path
        d="M0 246C52 198 120 196 180 238C236 212 316 210 390 256V740H0Z"
        fill={colors.space300}
      />
      <Path
        d="M0 296C76 250 160 262 228 294C282 264 344 268 390 286V740H0Z"
        fill={colors.space460}
      />
      <Path d="M0 348C110 310 250 320 390 352V740H0Z" fill={colors.space500} />
      <Path d="M78 272 96 338H60ZM110 292 124 336H96Z" fill={colors.space500} />
    </>
  ),
});
