import type { BodyModelBetas, BodyScanResult, Quantity } from '../cloud';
import type { AssetDescriptor, VbcDataSource } from '../common';

interface NewRecord {
  vbcSessionId: string;
  dataSource: VbcDataSource;
  /** ISO 8601 with an offset, as the end is. */
  startTime: string;
  endTime: string;
  userMetadata: {
    sex: 'Female' | 'Male';
    ageInYears: number;
    heightMeters: number;
    weightKg: number;
  };
}

export interface NewBodyScan extends NewRecord, Quantity {
  circumferenceData: BodyScanResult['circumferenceData'];
  bodyModelBetas: BodyModelBetas[];
  assets: { assetId: string; descriptor: AssetDescriptor }[];
}

export interface NewManualWeightEntry extends NewRecord {
  bmi: Quantity;
}

/** Not built yet. The same session again changes nothing. */
export async function storeVisualBodyComposition(_scan: NewBodyScan): Promise<void> {
  throw new Error('Not built yet');
}

/** Not built yet. Also brings the entry into the store. */
export async function storeManualWeightEntry(_entry: NewManualWeightEntry): Promise<void> {
  throw new Error('Not built yet');
}
