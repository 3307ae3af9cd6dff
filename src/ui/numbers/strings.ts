/*
 * Holds the short unit and time-of-day texts, and exports the `getString` bound to them.
 */
import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    unit_point: 'pt',
    unit_points: 'pts',
    unit_lux: 'lux',
    distance_imperial: 'mi',
    distance_metric: 'km',
    speed_imperial: 'mph',
    speed_metric: 'km/h',
    pace_imperial: '/mi',
    pace_metric: '/km',
    before_noon: 'AM',
    after_noon: 'PM',
  },
});
