/** Reports nothing, because errors already appear in the browser's console. */
export const crashReports = {
  start: (_dsn: string, _environment: string): void => {},
  report: (_text: string): void => {},
  setUser: (_user: { id: string; name: string }): void => {},
};
