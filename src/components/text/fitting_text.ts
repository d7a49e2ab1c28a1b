import { LARGEST_TEXT } from './text_size';

/** Returns the approximate width of a character, relative to the font size. All digits are equally wide. */
const getCharacterWidth = (character: string) => {
  if (/[,. ]/.test(character)) return 0.3;
  return /[A-Z]/.test(character) ? 0.75 : 0.66;
};

/**
 * Keeps text on one line by reducing its font size if necessary. The phone's text size setting enlarges the text only
 * as far as it still fits.
 */
export function fitText(text: string, room: number, fontSize: number) {
  const width = [...text].reduce((sum, character) => sum + getCharacterWidth(character), 0);
  const largest = room / width;
  const size = Math.min(fontSize, largest);
  return {
    style: { fontSize: size },
    limits: { numberOfLines: 1, maxFontSizeMultiplier: Math.min(LARGEST_TEXT, largest / size) },
  };
}
