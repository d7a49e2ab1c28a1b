type Sdk = typeof import('./crash_sdk');

let sdk: Sdk | undefined;

/** Reports faults to the crash-reporting service. Silent until started with the service's address. */
export const crashReports = {
  start(dsn: string, environment: string): void {
    if (!dsn) return;
    try {
      const loaded: Sdk = require('./crash_sdk');
      loaded.init({
        dsn,
        environment: environment || undefined,
        // Breadcrumbs hold addresses with their queries, and a rejection that nobody caught brings the whole
        // reply along as `extra`, headers and tokens included.
        maxBreadcrumbs: 0,
        beforeSend: (event) => ({ ...event, extra: undefined }),
      });
      sdk = loaded;
    } catch {
      // this build lacks the native part
    }
  },
  report(text: string): void {
    sdk?.captureMessage(text, 'error');
  },
  setUser(user: { id: string; name: string }): void {
    sdk?.setUser({ id: user.id, username: user.name, email: '' });
  },
};
