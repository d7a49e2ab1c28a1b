import type { AnyText } from '@/translations';

/** One row of the app-wide chooser; its title is also its identity. */
export type ChooserItem = {
  title: AnyText;
  onPress: () => void;
  /** For rows of which one is chosen: then every one says whether it is. */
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

/** What the app-wide chooser shows; it is open while there are rows. */
export type ChooserData = {
  data: ChooserItem[];
  title?: AnyText;
  isDark?: boolean;
  hideCloseButton?: boolean;
  /** Runs every time the sheet closes, whatever closed it. */
  onCloseChooserCallback?: () => void;
};
