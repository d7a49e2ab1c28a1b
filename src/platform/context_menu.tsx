import { MenuView } from '@react-native-menu/menu';
import type { ReactElement } from 'react';
import { platformOS } from './os';

export interface ContextMenuAction {
  key: string;
  title: string;
  /** Name of an image from Apple's SF Symbols. */
  image: string;
  tint?: string;
}

export interface ContextMenuProps {
  actions: ContextMenuAction[];
  onPick: (key: string) => void;
  children: ReactElement;
}

/** Opens a menu on a long press on iPhones. On Android, renders only the children. */
export function ContextMenu({ actions, onPick, children }: ContextMenuProps) {
  if (!platformOS.isIOS) return children;
  return (
    <MenuView
      actions={actions.map(({ key, title, image, tint }) => ({ id: key, title, image, imageColor: tint }))}
      onPressAction={({ nativeEvent }) => onPick(nativeEvent.event)}
      shouldOpenOnLongPress
    >
      {children}
    </MenuView>
  );
}
