import type { AnyText } from '@/translations';

/** Row of the chooser, a sheet with a list that any screen can open. The row's title must be unique. */
export type ChooserItem = {
  title: AnyText;
  onPress: () => void;
  /** True if this row is selected. Undefined if the rows are actions, which can't be selected. */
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

/** Content of the chooser, a sheet with a list that any screen can open. The chooser is open while `data` has rows. */
export type ChooserData = {
  data: ChooserItem[];
  title?: AnyText;
  isDark?: boolean;
  hideCloseButton?: boolean;
  /** Called when the chooser closes, with or without a choice, and when the user signs out. */
  onCloseChooserCallback?: () => void;
};
