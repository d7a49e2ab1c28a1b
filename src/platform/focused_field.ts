import { TextInput } from 'react-native';

/** Returns true while any text field has focus. */
export const hasFocusedField = (): boolean => TextInput.State.currentlyFocusedInput() !== null;
