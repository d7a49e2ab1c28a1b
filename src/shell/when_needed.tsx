import { observer } from 'mobx-react-lite';
import { type ComponentType, useState } from 'react';
import { useStores } from '@/stores/context';
import type { UtilsStore } from '@/stores/utils_store';

/**
 * A layer that is mounted when it is first needed, and stays. Hand it over as `() => Layer`: then its code doesn't run
 * before that either.
 */
export const whenNeeded = (isNeeded: (utils: UtilsStore) => unknown, layer: () => ComponentType) =>
  observer(() => {
    const { utilsStore } = useStores();
    const [isMounted, setMounted] = useState(false);
    if (!isMounted && isNeeded(utilsStore)) setMounted(true);
    if (!isMounted) return null;
    const Layer = layer();
    return <Layer />;
  });
