import type { AnyText } from '@/translations';

/** Row of the app-wide chooser. Its title must be unique. */
export type ChooserItem = {
  title: AnyText;
  onPress: () => void;
  /** True for the selected row and false for the others. Undefined in a chooser without a selection. */
  active?: boolean;
  disabled?: boolean;
  iconName?: string;
  iconType?: string;
  iconSize?: number;
  color?: string;
  titleColor?: string;
  withoutArrow?: boolean;
  backgroundColor?: string;
};

/** Content of the app-wide chooser. The chooser is open while `data` has rows. */
export type ChooserData = {
  data: ChooserItem[];
  title?: AnyText;
  isDark?: boolean;
  hideCloseButton?: boolean;
  /** Called whenever the chooser closes, for whatever reason. */
  onCloseChooserCallback?: () => void;
};
