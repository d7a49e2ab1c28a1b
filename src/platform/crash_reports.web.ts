/** A browser shows faults in its own console. */
export const crashReports = {
  start: (_dsn: string, _environment: string): void => {},
  report: (_text: string): void => {},
  setUser: (_user: { id: string; name: string }): void => {},
};
