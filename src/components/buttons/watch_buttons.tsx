import type { ComponentProps } from 'react';
import { COLORS } from '@/config/theme';
import { Shield } from '../overlays/shield';
import { IconButton } from './icon_button';

type Props = Pick<ComponentProps<typeof IconButton>, 'color' | 'size' | 'box' | 'background'> & {
  /** Called when the user presses the bell button. Without this function, the button is hidden. */
  setAlert?: () => void;
  isFavorite: boolean;
  toggleFavorite: () => void;
};

/** Buttons on the pages of an asset: a bell for price alerts and a star for favourites. */
export const WatchButtons = ({
  setAlert,
  isFavorite,
  toggleFavorite,
  color = COLORS.CADET_BLUE,
  ...look
}: Props) => (
  <>
    {setAlert ? (
      <IconButton
        label="wallet:set_alert"
        type="materialCommunity"
        name="bell"
        color={color}
        onPress={setAlert}
        {...look}
      />
    ) : null}
    <IconButton
      label={isFavorite ? 'wallet:remove_favourite' : 'wallet:add_favourite'}
      name="star"
      color={isFavorite ? COLORS.PICTON_BLUE : color}
      onPress={toggleFavorite}
      {...look}
    />
    {/* Ignores the second tap of a double tap on the star. Otherwise, this tap would undo the first one. */}
    <Shield key={String(isFavorite)} />
  </>
);
