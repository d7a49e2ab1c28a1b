type Module = { factory: unknown; verboseName?: string };
type Kept = { made: unknown; code: [Module, Module['factory']][] };

const world = globalThis as { __r?: { getModules?(): Map<number, Module> }; kept?: Record<string, Kept> };

/**
 * Keeps an object, such as the stores, when the bundler reloads code in development, so that the user stays signed in.
 * It is created again only after a change in `src/services` or `src/stores`.
 */
export function keep<Made>(name: string, make: () => Made): Made {
  const modules = __DEV__ && world.__r?.getModules?.();
  if (!modules) return make();
  world.kept ??= {};
  const before = world.kept[name];
  if (before?.code.every(([module, factory]) => module.factory === factory)) return before.made as Made;
  const code = [...modules.values()].filter((module) =>
    /^src\/(services|stores)\//.test(module.verboseName ?? ''),
  );
  const made = make();
  world.kept[name] = { made, code: code.map((module) => [module, module.factory]) };
  return made;
}
