import type { RouteParams } from '@/navigation/routes/route_params';
import type { App } from './open_app';

/**
 * Opens a route by name, even if no button leads to it. Waits until its code has loaded, and returns the name of the
 * route that is then visible.
 */
export function openRoute<Name extends keyof RouteParams>(
  { page }: App,
  name: Name,
  params: RouteParams[Name],
): Promise<string | undefined> {
  const encodedParams = JSON.stringify(params ?? {}, (_, value) =>
    typeof value === 'function' ? FUNCTION : value,
  );
  return page.evaluate(navigate, { name, encodedParams, mark: FUNCTION });
}

/**
 * Placeholder for functions in a route's parameters, because functions can't be passed to the page. The page replaces
 * it with a function that does nothing.
 */
const FUNCTION = '()';

type Fiber = {
  child?: Fiber;
  sibling?: Fiber;
  /** Ref of a React component. Only the navigator's ref has an `isReady` function. */
  ref?: {
    isReady?: () => boolean;
    navigate: (name: string, params: object) => void;
    getCurrentRoute: () => { name: string } | undefined;
  };
  /** In lazily loaded screens, `slot.screen` is undefined until the screen has loaded. */
  memoizedProps?: { slot?: { load: unknown; screen?: unknown } };
};

type RootFiber = { stateNode: { current: Fiber } };

/** Finds the app's navigator in React's internal tree, and opens the route. Runs in the page. */
function navigate({ name, encodedParams, mark }: { name: string; encodedParams: string; mark: string }) {
  const root = document.getElementById('root') as unknown as Record<string, RootFiber>;
  const key = Object.keys(root).find((one) => one.startsWith('__reactContainer')) ?? '';
  const find = (isWanted: (fiber: Fiber) => unknown) => {
    // React alternates between two trees. The root element always refers to the same one, even if it is outdated.
    const waiting = [root[key]?.stateNode.current];
    for (let fiber = waiting.pop(); fiber; fiber = waiting.pop()) {
      if (isWanted(fiber)) return fiber;
      if (fiber.sibling) waiting.push(fiber.sibling);
      if (fiber.child) waiting.push(fiber.child);
    }
    return undefined;
  };
  const navigator = find(({ ref }) => ref?.isReady?.())?.ref;
  const nothing = () => Promise.resolve(true);
  navigator?.navigate(
    name,
    JSON.parse(encodedParams, (_, value) => (value === mark ? nothing : value)),
  );
  const visibleRoute = navigator?.getCurrentRoute()?.name;
  return new Promise<string | undefined>((done) => {
    const checkLoading = () => {
      const isLoading = find(({ memoizedProps: props }) => props?.slot?.load && !props.slot.screen);
      if (isLoading) setTimeout(checkLoading, 50);
      else done(visibleRoute);
    };
    setTimeout(checkLoading, 50);
  });
}
