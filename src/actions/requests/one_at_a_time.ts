const underWay = new Set<string>();

/** Runs `work` unless other work of the same name is running. Ignores the second tap of a double tap in this way. */
export async function oneAtATime<Result>(
  what: string,
  work: () => Promise<Result>,
  /** How long the name stays taken after the work has ended. */
  restMs = 0,
): Promise<Result | undefined> {
  if (underWay.has(what)) return undefined;
  underWay.add(what);
  try {
    return await work();
  } finally {
    if (restMs) setTimeout(() => underWay.delete(what), restMs);
    else underWay.delete(what);
  }
}
