import type { ReactNode } from 'react';
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';

import { RivuzeSynchronousConfigurationModule } from '#native';

export type MireoLiteFeatureTreatment = 'ENABLED' | 'DISABLED';

type Style = ViewStyle | TextStyle | ImageStyle | undefined;

/** Whether this run has the simpler "lite" look. It stays the same until the application ends. */
export function getMireoLiteFeatureTreatment(): MireoLiteFeatureTreatment {
  const stored = RivuzeSynchronousConfigurationModule.MIREO_LITE_FEATURE_TREATMENT;
  return stored === 'ENABLED' ? 'ENABLED' : 'DISABLED';
}

/**
 * Sets the look from the next cold start on, because tokens and style sheets are created only once.
 */
export function setMireoLiteFeatureTreatment(treatment: MireoLiteFeatureTreatment): void {
  RivuzeSynchronousConfigurationModule.setValue('MIREO_LITE_FEATURE_TREATMENT', treatment);
}

export function selectForMireoLite<Lite, Regular = Lite>(
  whenLite: Lite,
  otherwise: Regular,
): Lite | Regular {
  return getMireoLiteFeatureTreatment() === 'ENABLED' ? whenLite : otherwise;
}

export const selectStyleForMireoLite: <Lite extends Style, Regular extends Style = Lite>(
  whenLite: Lite,
  otherwise: Regular,
) => Lite | Regular = selectForMireoLite;

export const selectComponentForMireoLite: (whenLite: ReactNode, otherwise: ReactNode) => ReactNode =
  selectForMireoLite;

export const selectLocaleStringForMireoLite: <Lite extends string, Regular extends string>(
  whenLite: Lite,
  otherwise: Regular,
) => Lite | Regular = selectForMireoLite;

export const selectNumberForMireoLite: (whenLite: number, otherwise: number) => number =
  selectForMireoLite;
