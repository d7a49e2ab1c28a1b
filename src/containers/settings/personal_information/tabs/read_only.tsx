/*
 * Shows a value in a disabled input that can wrap; a missing value appears empty.
 */
import { BaseInput } from '@/components/inputs/base_input';
import type { TextKey } from '@/translations';

export const ReadOnly = ({ label, value = '' }: { label: TextKey; value?: string }) => (
  <BaseInput disabled multiline label={label} placeholder="" value={value} />
);
