import { observer } from 'mobx-react-lite';
import { BusyLayer } from '@/components/overlays/busy_layer';
import { useStores } from '@/stores/context';

/** Covers the app while a screen waits for an answer. */
export const Loader = observer(() => (useStores().utilsStore.isLoaderVisible ? <BusyLayer /> : null));
