type Sdk = typeof import('@sentry/react-native');
type Integration = ReturnType<Sdk['dedupeIntegration']>;

let sdk: Sdk | undefined;

/**
 * Makes the SDK remove duplicates only among uncaught errors, not among messages. The logger already removes duplicate
 * messages, except those that are sent repeatedly on purpose.
 */
const skipMessages = ({ processEvent, ...filter }: Integration): Integration => ({
  ...filter,
  processEvent: (event, ...more) => (event.message ? event : (processEvent?.(event, ...more) ?? null)),
});

/**
 * Reports errors to the crash-reporting service. Does nothing until `start` is called with the service's address (DSN).
 */
export const crashReports = {
  start(dsn: string, environment: string): void {
    if (!dsn) return;
    try {
      const loaded: Sdk = require('@sentry/react-native');
      loaded.init({
        dsn,
        environment: environment || undefined,
        // Omit breadcrumbs and `extra` from crash reports, because they can contain secrets that must not leave the
        // phone. Breadcrumbs contain URLs with query parameters. For an unhandled rejection, `extra` contains the whole
        // response with its headers and tokens.
        maxBreadcrumbs: 0,
        beforeSend: (event) => ({ ...event, extra: undefined }),
        integrations: (defaults) => defaults.map((one) => (one.name === 'Dedupe' ? skipMessages(one) : one)),
      });
      sdk = loaded;
    } catch {
      // Ignore the error: this build doesn't include the crash-reporting service's native module.
    }
  },
  report(text: string): void {
    sdk?.captureMessage(text, 'error');
  },
  setUser(user: { id: string; name: string }): void {
    sdk?.setUser({ id: user.id, username: user.name, email: '' });
  },
};
