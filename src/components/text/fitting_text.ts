import { LARGEST_TEXT } from './text_size';

/** How wide signs are, in parts of the font's size; a digit is as wide as any other. */
const widthOfSign = (sign: string) => {
  if (/[,. ]/.test(sign)) return 0.3;
  return /[A-Z]/.test(sign) ? 0.75 : 0.66;
};

/** Keeps a text on one line: smaller if it must, and following the phone's text size only as far as there is room. */
export function fittingText(text: string, room: number, fontSize: number) {
  const width = [...text].reduce((sum, sign) => sum + widthOfSign(sign), 0);
  const largest = room / width;
  const size = Math.min(fontSize, largest);
  return {
    style: { fontSize: size },
    limits: { numberOfLines: 1, maxFontSizeMultiplier: Math.min(LARGEST_TEXT, largest / size) },
  };
}
