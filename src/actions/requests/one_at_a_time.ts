const running = new Set<string>();

/** Runs `work`, unless work with the same name is still running. This ignores the second tap of a double tap. */
export async function oneAtATime<Result>(
  name: string,
  work: () => Promise<Result>,
  /** Time in ms for which the name stays blocked after the work has ended. */
  cooldownMs = 0,
): Promise<Result | undefined> {
  if (running.has(name)) return undefined;
  running.add(name);
  try {
    return await work();
  } finally {
    if (cooldownMs) setTimeout(() => running.delete(name), cooldownMs);
    else running.delete(name);
  }
}
