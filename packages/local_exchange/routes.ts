import { type OperationName, operations } from '@/api/operations';

/** External services that the local exchange also simulates: remote flags, address search and identity check. */
const externalServices = {
  remoteFlags: { method: 'GET', path: '/remote-config' },
  placesAutocomplete: { method: 'GET', path: '/places/autocomplete/json' },
  placeDetails: { method: 'GET', path: '/places/details/json' },
  identityCheck: { method: 'POST', path: '/identity-check' },
};

export type RouteName = OperationName | keyof typeof externalServices;

export interface Route {
  name: RouteName;
  method: string;
  path: string;
}

/** All REST operations of the app, and the requests to external services. */
const routes: Route[] = [
  ...(Object.keys(operations) as OperationName[]).map((name) => {
    const { method, path } = operations[name];
    return { name, method, path };
  }),
  ...(Object.keys(externalServices) as (keyof typeof externalServices)[]).map((name) => ({
    name,
    ...externalServices[name],
  })),
];

/** Returns the operation for a method and path, and the values of the path's placeholders. */
export function findRoute(
  method: string,
  path: string,
): { route: Route; values: Record<string, string> } | undefined {
  const found = routes
    .filter((route) => route.method === method)
    .flatMap((route) => {
      const values = matchPath(route.path, path);
      return values ? [{ route, values }] : [];
    });
  // A fixed path has priority over a path with placeholders.
  return found.sort((a, b) => Object.keys(a.values).length - Object.keys(b.values).length)[0];
}

function matchPath(template: string, path: string): Record<string, string> | undefined {
  const [templateParts, pathParts] = [template.split('/'), path.split('/')];
  if (templateParts.length !== pathParts.length) return undefined;
  const values: Record<string, string> = {};
  for (const [i, part] of templateParts.entries()) {
    if (part.startsWith('{')) values[part.slice(1, -1)] = decodeURIComponent(pathParts[i] ?? '');
    else if (part !== pathParts[i]) return undefined;
  }
  return values;
}
