/*
 * Spreads the exports of #bedside/pictures over shelves by their names. Each export is treated as
 * a component that may take a width.
 */
import * as pictures from '#bedside/pictures';

import { PictureShelves } from '../PictureShelves';

/**
 * Order decides: a name like ButtonIcon would land under Icons, not Buttons. The last pattern fits
 * any name and collects the rest, so it must stay last. as const keeps the places and widths as
 * literal types, which PictureShelves demands.
 */
const SHELVES = [
  { title: 'Cards', names: /FeedCard$/, place: '50%', width: '100%' },
  { title: 'Icons', names: /Icon|^(Expand|Collapse)Button$/, place: '20%' },
  { title: 'Clocks', names: /^DigitalClock/, place: '33%', width: 88 },
  { title: 'Buttons', names: /^Button|^DeviceOverview$/, place: '50%', width: '100%' },
  { title: 'Places', names: /./, place: '50%', width: '100%' },
] as const;

export default function BedsidePictures() {
  return <PictureShelves pictures={pictures} shelves={SHELVES} />;
}
