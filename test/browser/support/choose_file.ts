import type { App } from './open_app';

/** Time in ms after which a sheet for choosing pictures has opened. Until then, it ignores taps. */
const OPENING_MS = 500;

/** Presses the button that opens the sheet for choosing pictures, then selects a file from the gallery. */
export async function chooseFile(
  { page, press }: App,
  button: string,
  file: { name: string; mimeType: string; buffer: Buffer },
) {
  await press(button);
  await page.waitForTimeout(OPENING_MS);
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByText('Gallery').click()]);
  await chooser.setFiles(file);
}
