// In a browser an asset is its address.
const FACES: Record<string, string> = {
  'Inter-Light': require('@/assets/fonts/Inter-Light.ttf'),
  'Inter-Regular': require('@/assets/fonts/Inter-Regular.ttf'),
  'Inter-Medium': require('@/assets/fonts/Inter-Medium.ttf'),
  'Inter-SemiBold': require('@/assets/fonts/Inter-SemiBold.ttf'),
  'Inter-Bold': require('@/assets/fonts/Inter-Bold.ttf'),
};

/**
 * Text shows in the browser's own typeface until these have come. They stay out of the style sheet that holds the
 * icons' fonts: each new one there would take the typeface away for a moment.
 */
export async function loadFonts(): Promise<void> {
  const faces = Object.entries(FACES).map(([name, address]) => new FontFace(name, `url(${address})`));
  for (const face of faces) document.fonts.add(face);
  await Promise.all(faces.map((face) => face.load()));
}
