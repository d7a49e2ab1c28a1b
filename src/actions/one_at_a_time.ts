const underWay = new Set<string>();

/** Does nothing while the same is under way: the second tap of one press means nothing new. */
export async function oneAtATime<Result>(
  what: string,
  work: () => Promise<Result>,
  /** So long after its end it still counts as under way. */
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
