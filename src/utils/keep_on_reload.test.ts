import { keepOnReload } from './keep_on_reload';

test('returns the same object after a code reload, unless a store or service has changed', () => {
  const modules = new Map(
    ['src/stores/auth_store.ts', 'src/translations/en/common.ts'].map((verboseName, id) => [
      id,
      { verboseName, factory: {} },
    ]),
  );
  const change = (id: number) => Object.assign(modules.get(id) ?? {}, { factory: {} });
  const make = () => keepOnReload('thing', () => ({}));
  // Without the development bundler, code is never reloaded. `keepOnReload` then creates a new object at each call.
  expect(make()).not.toBe(make());

  Object.assign(globalThis, { __r: { getModules: () => modules } });
  const first = make();
  change(1);
  expect(make()).toBe(first);
  change(0);
  const second = make();
  expect(second).not.toBe(first);
  expect(make()).toBe(second);
});
