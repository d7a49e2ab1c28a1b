/** Whether this phone's region writes 0,5. In a browser its language counts. */
export const hasDecimalComma = () => (0.5).toLocaleString(globalThis.navigator?.language).includes(',');
