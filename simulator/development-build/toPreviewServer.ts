/** Where `npm start` serves the services. Android needs `adb reverse tcp:5173 tcp:5173` first. */
const CLOUD = 'http://127.0.0.1:5173/cloud/';

/** The address at which the preview's server answers for a simulated host. */
export function toPreviewServer(url: string): string {
  return url.replace(/^https:\/\//, CLOUD);
}
