import { type OperationName, operations } from '@/api/operations';

export interface Route {
  name: OperationName | 'remoteFlags';
  method: string;
  path: string;
}

/** The app's own operation tables, and the remote flags that stand in for a phone's push service. */
const routes: Route[] = [
  ...(Object.keys(operations) as OperationName[]).map((name) => {
    const { method, path } = operations[name];
    return { name, method, path };
  }),
  { name: 'remoteFlags', method: 'GET', path: '/remote-config' },
];

/** The operation that method and path name, with the path's values. */
export function findRoute(
  method: string,
  path: string,
): { route: Route; values: Record<string, string> } | undefined {
  const found = routes
    .filter((route) => route.method === method)
    .flatMap((route) => {
      const values = match(route.path, path);
      return values ? [{ route, values }] : [];
    });
  // a path written out wins over one with a placeholder in the same place
  return found.sort((a, b) => Object.keys(a.values).length - Object.keys(b.values).length)[0];
}

function match(template: string, path: string): Record<string, string> | undefined {
  const [wanted, given] = [template.split('/'), path.split('/')];
  if (wanted.length !== given.length) return undefined;
  const values: Record<string, string> = {};
  for (const [i, part] of wanted.entries()) {
    if (part.startsWith('{')) values[part.slice(1, -1)] = decodeURIComponent(given[i]);
    else if (part !== given[i]) return undefined;
  }
  return values;
}
