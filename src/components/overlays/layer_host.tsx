import {
  Component,
  createContext,
  type PropsWithChildren,
  type ReactNode,
  useCallback,
  useContext,
  useId,
  useLayoutEffect,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';

type Put = (id: string, layer: ReactNode) => void;

const Host = createContext<Put | null>(null);

/**
 * Renders its children. The sheets and dialogs that they open appear above them, with the latest one on top. Sheets and
 * dialogs are outside of the navigator, so they have no navigation context.
 */
export function LayerHost({ children }: PropsWithChildren) {
  const [layers, setLayers] = useState<ReadonlyMap<string, ReactNode>>(new Map());

  const put = useCallback<Put>((id, layer) => {
    setLayers((before) => {
      const after = new Map(before);
      if (layer) after.set(id, layer);
      else after.delete(id);
      return after;
    });
  }, []);

  const ids = [...layers.keys()];
  // `collapsable={false}` prevents React Native from rebuilding a whole layer when it is first hidden from screen
  // readers.
  return (
    <Host.Provider value={put}>
      <View collapsable={false} aria-hidden={ids.length > 0} style={styles.screens}>
        {children}
      </View>
      {ids.map((id) => (
        <View
          key={id}
          collapsable={false}
          style={StyleSheet.absoluteFill}
          pointerEvents="box-none"
          aria-hidden={id !== ids.at(-1)}
        >
          {layers.get(id)}
        </View>
      ))}
    </Host.Provider>
  );
}

/**
 * Renders its children in the nearest `LayerHost` that contains this component. Without a `LayerHost`, renders them in
 * place.
 */
export function Hosted({ children }: PropsWithChildren) {
  const put = useContext(Host);
  const id = useId();
  const [failure, setFailure] = useState<{ thrown: unknown }>();
  if (failure) throw failure.thrown;
  // A layout effect updates the layer before the next frame. Otherwise, its text fields would lose characters when the
  // user types fast.
  useLayoutEffect(() => put?.(id, <LayerErrorBoundary onError={setFailure}>{children}</LayerErrorBoundary>));
  useLayoutEffect(() => () => put?.(id, null), [put, id]);
  return put ? null : children;
}

/** Passes rendering errors of a layer to the screen that opened it, so that the host and other screens keep working. */
class LayerErrorBoundary extends Component<
  PropsWithChildren<{ onError: (failure: { thrown: unknown }) => void }>
> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(thrown: unknown) {
    this.props.onError({ thrown });
  }

  render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

const styles = StyleSheet.create({ screens: { flex: 1 } });
