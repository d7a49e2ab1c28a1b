/** URLs of the font files. In a browser build, `require` returns the URL of an asset. */
const FACES: Record<string, string> = {
  'Inter-Light': require('@/assets/fonts/Inter-Light.ttf'),
  'Inter-Regular': require('@/assets/fonts/Inter-Regular.ttf'),
  'Inter-Medium': require('@/assets/fonts/Inter-Medium.ttf'),
  'Inter-SemiBold': require('@/assets/fonts/Inter-SemiBold.ttf'),
  'Inter-Bold': require('@/assets/fonts/Inter-Bold.ttf'),
};

/**
 * Loads the fonts of the app's text. Doesn't add them to the style sheet of the icon fonts, because changing this style
 * sheet would make the icons flicker.
 */
export async function loadFonts(): Promise<void> {
  const faces = Object.entries(FACES).map(([name, address]) => new FontFace(name, `url(${address})`));
  for (const face of faces) document.fonts.add(face);
  await Promise.all(faces.map((face) => face.load()));
}
