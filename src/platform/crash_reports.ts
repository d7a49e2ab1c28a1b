type Sdk = typeof import('./crash_sdk');

let sdk: Sdk | undefined;

/** Reports errors to the crash-reporting service. Does nothing until started with the service's address (DSN). */
export const crashReports = {
  start(dsn: string, environment: string): void {
    if (!dsn) return;
    try {
      const loaded: Sdk = require('./crash_sdk');
      loaded.init({
        dsn,
        environment: environment || undefined,
        // Breadcrumbs contain URLs with their query parameters. Unhandled rejections attach the whole response as
        // `extra`, including headers and tokens. Neither may leave the phone.
        maxBreadcrumbs: 0,
        beforeSend: (event) => ({ ...event, extra: undefined }),
      });
      sdk = loaded;
    } catch {
      // This build doesn't include the native module.
    }
  },
  report(text: string): void {
    sdk?.captureMessage(text, 'error');
  },
  setUser(user: { id: string; name: string }): void {
    sdk?.setUser({ id: user.id, username: user.name, email: '' });
  },
};
