import { observer } from 'mobx-react-lite';
import { BusyLayer } from '@/components/overlays/busy_layer';
import { useBackHandler } from '@/listeners/use_back_handler';
import { useStores } from '@/stores/context';

/** Covers the app while a screen waits for an answer. */
export const Loader = observer(() => (useStores().utilsStore.isLoaderVisible ? <Cover /> : null));

function Cover() {
  const { leaveCovers } = useStores().utilsStore;
  useBackHandler(() => {
    leaveCovers();
    return true; // nobody leaves a screen that is still to hear something
  });
  return <BusyLayer />;
}
