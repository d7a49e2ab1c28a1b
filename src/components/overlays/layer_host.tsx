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
 * Draws its children, and above them the layers that anything among them opens, the latest on top. What a
 * layer shows lies outside the navigator, so that it has no navigation context of its own.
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
  // phones would make these views only once they hide something, and move all that lies in them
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

/** Draws its children in the host above, or where it stands when there is none. */
export function Hosted({ children }: PropsWithChildren) {
  const put = useContext(Host);
  const id = useId();
  const [failure, setFailure] = useState<{ thrown: unknown }>();
  if (failure) throw failure.thrown;
  // before the frame is painted, or a text field in the layer would lose what is typed fast
  useLayoutEffect(() => put?.(id, <Watched failed={setFailure}>{children}</Watched>));
  useLayoutEffect(() => () => put?.(id, null), [put, id]);
  return put ? null : children;
}

/** A layer that fails to draw counts as a part of the screen that opened it, not of the host. */
class Watched extends Component<PropsWithChildren<{ failed: (failure: { thrown: unknown }) => void }>> {
  state = { isGone: false };

  static getDerivedStateFromError = () => ({ isGone: true });

  componentDidCatch(thrown: unknown) {
    this.props.failed({ thrown });
  }

  render() {
    return this.state.isGone ? null : this.props.children;
  }
}

const styles = StyleSheet.create({ screens: { flex: 1 } });
