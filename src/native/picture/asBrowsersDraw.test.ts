import { parse } from 'react-native-svg';
import { expect, test } from 'vitest';

import { asBrowsersDraw } from './asBrowsersDraw';

test('a picture has the colors of its style sheet, and scales without a view box', () => {
  const picture = parse(
    `<svg width="48px" height="24px">
      <defs><style>/* Exported */ .a,.b{fill:#00a699;stroke-width:2} .b{fill:none}</style></defs>
      <path class="a" d="M0 0h24"/><path class="a b" style="stroke:#fff" d="M0 0h24"/>
    </svg>`,
    asBrowsersDraw,
  );
  expect(picture?.props.viewBox).toBe('0 0 48 24');
  expect(picture?.children.slice(1)).toMatchObject([
    { props: { style: { fill: '#00a699', strokeWidth: '2' } } },
    { props: { style: { fill: 'none', strokeWidth: '2', stroke: '#fff' } } },
  ]);
});
