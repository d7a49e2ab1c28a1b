// Playwright needs `Symbol.dispose` and `Symbol.asyncDispose`, which Jest's environment doesn't have in Node.js 20.
Symbol.dispose ??= Symbol('dispose');
Symbol.asyncDispose ??= Symbol('asyncDispose');
const { closeApp, faults } = require('./open_app');

afterEach(() => expect(faults.splice(0)).toEqual([]));
afterAll(closeApp);
