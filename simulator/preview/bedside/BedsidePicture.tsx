/*
 * Draws the device from two readings, the lamp's level and the display, which set nothing but
 * opacities and the clock's text.
 */
import type { SimulatedBedside } from '#simulator/phone';

/** The device as it stands by the bed, with its lamp and its clock. */
export function BedsidePicture({ bedside }: { bedside: SimulatedBedside }) {
  // From percent to a share of 1. Zero goes through the && below as opacity 0, while any light
  // starts above 0.3 so that a dim lamp can be seen: 50 % gives 0.65 and 100 % gives 1.
  const lamp = bedside.lamp() / 100;
  // Without a display there is no text. Otherwise brightness 0 still leaves the clock at 0.35, and
  // 100 gives 1.
  const display = bedside.display();

  return (
    <svg className="bedside-picture" viewBox="0 0 150 130" role="img" aria-label="Bedside device">
      <defs>
        <radialGradient id="bedside-glow">
          <stop offset="35%" stopColor="#ffcf87" />
          <stop offset="100%" stopColor="#ffcf87" stopOpacity="0" />
        </radialGradient>
      </defs>
      <rect width="150" height="130" rx="8" fill="#232a60" />
      <circle cx="72" cy="58" r="74" fill="url(#bedside-glow)" opacity={lamp && 0.3 + 0.7 * lamp} />
      <rect x="37" y="14" width="84" height="98" rx="30" fill="#11163f" />
      <path
        d="M67 14h24q14 9 14 32v34q0 23-14 32h-24a30 30 0 0 1-30-30V44a30 30 0 0 1 30-30z"
        fill="#fff"
      />
      <circle cx="71" cy="50" r="24" fill="#d3dedb" />
      <circle cx="71" cy="50" r="24" fill="#ffb347" opacity={lamp && 0.3 + 0.7 * lamp} />
      <text
        x="71"
        y="98"
        textAnchor="middle"
        fill="#00464f"
        opacity={display && 0.35 + 0.0065 * display.brightness}
      >
        {display?.text}
      </text>
      <rect x="14" y="112" width="122" height="8" rx="4" fill="#6b74b8" />
    </svg>
  );
}
