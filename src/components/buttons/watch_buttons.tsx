import type { ComponentProps } from 'react';
import { COLORS } from '@/config/theme';
import { IconButton } from './icon_button';

type Props = Pick<ComponentProps<typeof IconButton>, 'color' | 'size' | 'box' | 'ground'> & {
  /** There is no bell without it. */
  setAlert?: () => void;
  isFavourite: boolean;
  toggleFavourite: () => void;
};

/** A bell for price alerts and a star for favourites, on the pages of one asset. */
export const WatchButtons = ({
  setAlert,
  isFavourite,
  toggleFavourite,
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
      label={isFavourite ? 'wallet:remove_favourite' : 'wallet:add_favourite'}
      name="star"
      color={isFavourite ? COLORS.PICTON_BLUE : color}
      onPress={toggleFavourite}
      {...look}
    />
  </>
);
