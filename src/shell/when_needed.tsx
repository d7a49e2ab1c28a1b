import { observer } from 'mobx-react-lite';
import { type ComponentType, useState } from 'react';
import { useStores } from '@/stores/context';
import type { UtilsStore } from '@/stores/utils_store';

/**
 * Returns a layer that is mounted when it is first needed, and then stays mounted. Pass a function that returns the
 * component, so that the component's code doesn't run earlier.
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
