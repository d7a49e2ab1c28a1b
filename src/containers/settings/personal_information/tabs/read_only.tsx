import { BaseInput } from '@/components/inputs/base_input';
import type { TextKey } from '@/translations';

/** What the exchange knows and the person can't change here. */
export const ReadOnly = ({ label, value = '' }: { label: TextKey; value?: string }) => (
  <BaseInput disabled label={label} placeholder="" value={value} />
);
