const UNITS = ['Bytes', 'KB', 'MB', 'GB', 'TB'];
const STEP = 1024;

export function bytesToReadableUnit(bytes: number, decimals = 2): string {
  const power = bytes < 1 ? 0 : Math.floor(Math.log(bytes) / Math.log(STEP));
  const index = Math.min(power, UNITS.length - 1);
  return `${(bytes / STEP ** index).toFixed(decimals)} ${UNITS[index]}`;
}
