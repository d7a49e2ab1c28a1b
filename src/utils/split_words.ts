/** Adds spaces between the words of a name: "AmlFailed" becomes "Aml Failed". */
export const splitWords = (name: string): string => name.replace(/([a-z])([A-Z])/g, '$1 $2');
