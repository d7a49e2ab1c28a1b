/*
 * Sets the platform flag and the system bar sizes for each device, and then compares the resulting
 * header and footer distances with the expected ones.
 */
import { platformOS } from './os';
import { aboveSystemBar, belowStatusBar, INSETS } from './safe_area';

test.each([
  ['an iPhone with a Dynamic Island', true, 59, 34, { header: 62, foot: 34 }],
  ['a small iPhone', true, 20, 0, { header: 50, foot: 20 }],
  ['an Android phone with a three-button navigation bar', false, 32, 48, { header: 50, foot: 68 }],
  ['an Android phone with a large camera hole', false, 60, 24, { header: 61, foot: 44 }],
  ['a browser', true, 0, 0, { header: 50, foot: 20 }],
])('on %s, the system bars do not cover headers and footers', (...given) => {
  const [, isIOS, top, bottom, expected] = given;
  jest.replaceProperty(platformOS, 'isIOS', isIOS);
  // Both functions read `INSETS` when they are called, so it must be changed in place. With `top`
  // 59 on iOS, the header gets max(50, 59 + 3) = 62.
  Object.assign(INSETS, { top, bottom });
  expect({ header: belowStatusBar(50), foot: aboveSystemBar(20) }).toEqual(expected);
});
