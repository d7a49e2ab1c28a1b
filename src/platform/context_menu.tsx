import { MenuView } from '@react-native-menu/menu';
import type { ReactElement } from 'react';
import { platformOS } from './os';

export interface ContextMenuAction {
  key: string;
  title: string;
  /** The name of one of Apple's system images. */
  image: string;
  tint?: string;
}

export interface ContextMenuProps {
  actions: ContextMenuAction[];
  onPick: (key: string) => void;
  children: ReactElement;
}

/** iPhones open the menu on a long press of what it holds; Android has none. */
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
