import { reportFlagsFetched } from './flag_changes';

let address = '';
let flags: Record<string, unknown> = {};
let fetchedAt = 0;

/** Feature flags from a URL that returns them as one JSON object. Used in browsers and tests. */
export const servedFlags = {
  configure(newAddress: string): void {
    address = newAddress;
    flags = {};
    fetchedAt = 0;
  },
  async refresh(maxAge: number): Promise<boolean> {
    if (!address) return false;
    if (Date.now() - fetchedAt < maxAge) return true;
    try {
      const reply = await fetch(address);
      if (!reply.ok) return false;
      flags = (await reply.json()) ?? {};
      fetchedAt = Date.now();
      reportFlagsFetched();
      return true;
    } catch {
      return false;
    }
  },
  isOn: (key: string): boolean => flags[key] === true,
  getText: (key: string): string => (typeof flags[key] === 'string' ? flags[key] : ''),
};
