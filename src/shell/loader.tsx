import { observer } from 'mobx-react-lite';
import { BusyLayer } from '@/components/overlays/busy_layer';
import { useBackHandler } from '@/listeners/use_back_handler';
import { useStores } from '@/stores/context';

/** Blocks the whole app with a spinner while a screen waits for a response. */
export const Loader = observer(() => (useStores().utilsStore.isLoaderVisible ? <LoaderLayer /> : null));

function LoaderLayer() {
  const { cancelLoaders } = useStores().utilsStore;
  useBackHandler(() => {
    cancelLoaders();
    return true; // Stops the back button from closing the screen below, which is still waiting for a response.
  });
  return <BusyLayer />;
}
