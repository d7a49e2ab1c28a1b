import { LARGEST_TEXT } from './text_size';

/** Returns the approximate width of a character, relative to the font size. All digits are equally wide. */
const getCharacterWidth = (character: string) => {
  if (/[,. ]/.test(character)) return 0.3;
  if (/[a-z]/.test(character)) return 0.55;
  return /[A-Z]/.test(character) ? 0.75 : 0.66;
};

/** Returns the approximate width of a text on one line. */
export const estimateWidth = (text: string, fontSize: number) =>
  [...text].reduce((sum, character) => sum + getCharacterWidth(character), 0) * fontSize;

/**
 * Keeps text on one line by reducing its font size if necessary. The phone's text size setting enlarges the text only
 * as far as it still fits.
 */
export function fitText(text: string, room: number, fontSize: number) {
  const largest = room / estimateWidth(text, 1);
  const size = Math.min(fontSize, largest);
  return {
    style: { fontSize: size },
    limits: { numberOfLines: 1, maxFontSizeMultiplier: Math.min(LARGEST_TEXT, largest / size) },
  };
}
