import type { ReactElement } from 'react';

export interface ContextMenuAction {
  key: string;
  title: string;
  image: string;
  tint?: string;
}

export interface ContextMenuProps {
  actions: ContextMenuAction[];
  onPick: (key: string) => void;
  children: ReactElement;
}

export const ContextMenu = ({ children }: ContextMenuProps) => children;
