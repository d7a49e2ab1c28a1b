import { keepOnReload } from './keep_on_reload';

test('keeps the object on a reload, unless a store or a transport has changed', () => {
  const modules = new Map(
    ['src/stores/auth_store.ts', 'src/translations/en/common.ts'].map((verboseName, id) => [
      id,
      { verboseName, factory: {} },
    ]),
  );
  const change = (id: number) => Object.assign(modules.get(id) ?? {}, { factory: {} });
  const make = () => keepOnReload('thing', () => ({}));
  expect(make()).not.toBe(make()); // no bundler is running

  Object.assign(globalThis, { __r: { getModules: () => modules } });
  const first = make();
  change(1);
  expect(make()).toBe(first);
  change(0);
  const second = make();
  expect(second).not.toBe(first);
  expect(make()).toBe(second);
});
