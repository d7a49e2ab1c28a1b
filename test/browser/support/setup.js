// Playwright tidies up by these symbols, which Jest's sandbox lacks under Node 20
Symbol.dispose ??= Symbol('dispose');
Symbol.asyncDispose ??= Symbol('asyncDispose');
const { closeApp, faults } = require('./open_app');

afterEach(() => expect(faults.splice(0)).toEqual([]));
afterAll(closeApp);
