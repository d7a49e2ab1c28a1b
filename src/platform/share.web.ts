import { alert } from './alert';

/** Shows what a phone would share. */
export const share = (content: { title: string; message: string }): Promise<void> =>
  new Promise((resolve) => alert(content.title, content.message, [{ text: 'OK', onPress: resolve }]));
