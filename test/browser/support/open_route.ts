import type { RouteParams } from '@/navigation/routes/route_params';
import type { App } from './open_app';

/**
 * Opens a route from outside, also one that no button leads to, and waits for its code. Gives the name of the route
 * that is in front then.
 */
export function openRoute<Name extends keyof RouteParams>(
  { page }: App,
  name: Name,
  params: RouteParams[Name],
): Promise<string | undefined> {
  const told = JSON.stringify(params ?? {}, (_, value) => (typeof value === 'function' ? FUNCTION : value));
  return page.evaluate(navigate, { name, told, mark: FUNCTION });
}

/** Functions stay behind; the page gets ones that do nothing. */
const FUNCTION = '()';

type Fiber = {
  child?: Fiber;
  sibling?: Fiber;
  /** The navigator hangs here. */
  ref?: {
    isReady?: () => boolean;
    navigate: (name: string, params: object) => void;
    getCurrentRoute: () => { name: string } | undefined;
  };
  /** A screen whose code comes when it is opened. */
  memoizedProps?: { slot?: { load: unknown; screen?: unknown } };
};

/** Runs in the page, and finds its way in React's own tree. */
function navigate({ name, told, mark }: { name: string; told: string; mark: string }) {
  const root = document.getElementById('root') as unknown as Record<string, Fiber>;
  const key = Object.keys(root).find((one) => one.startsWith('__reactContainer')) ?? '';
  const find = (isWanted: (fiber: Fiber) => unknown) => {
    const waiting = [root[key]];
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
    JSON.parse(told, (_, value) => (value === mark ? nothing : value)),
  );
  const front = navigator?.getCurrentRoute()?.name;
  return new Promise<string | undefined>((done) => {
    const look = () => {
      const isLoading = find(({ memoizedProps: props }) => props?.slot?.load && !props.slot.screen);
      if (isLoading) setTimeout(look, 50);
      else done(front);
    };
    setTimeout(look, 50);
  });
}
