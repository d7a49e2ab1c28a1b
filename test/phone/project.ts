import path from 'node:path';

export const PROJECT = path.join(__dirname, '..', '..');
export const FONTS = path.join(PROJECT, 'src', 'assets', 'fonts');
