type Module = { factory: unknown; verboseName?: string };
type Kept = { made: unknown; code: [Module, Module['factory']][] };

const globals = globalThis as { __r?: { getModules?(): Map<number, Module> }; kept?: Record<string, Kept> };

/**
 * Keeps an object, such as the stores, when the bundler reloads changed code during development. The developer
 * therefore stays signed in. Creates a new object only after a change in `src/services` or `src/stores`.
 */
export function keepOnReload<Made>(name: string, make: () => Made): Made {
  const modules = __DEV__ && globals.__r?.getModules?.();
  if (!modules) return make();
  globals.kept ??= {};
  const before = globals.kept[name];
  if (before?.code.every(([module, factory]) => module.factory === factory)) return before.made as Made;
  const code = [...modules.values()].filter((module) =>
    /^src\/(services|stores)\//.test(module.verboseName ?? ''),
  );
  const made = make();
  globals.kept[name] = { made, code: code.map((module) => [module, module.factory]) };
  return made;
}
