const [SNAPSHOT, EVENT] = [1, 3];
const [ADDED, CHANGED] = [0, 1];
/** Number of prices on each side of the order book. The trading screen requests the same number. */
const DEPTH = 50;

let seed = 1;
const random = () => {
  seed = (seed * 16_807) % 2_147_483_647;
  return seed / 2_147_483_647;
};

const createLevel = (instrumentId: number, index: number, action: number) => {
  const side = index % 2;
  const price = 4500 + (side ? 1 : -1) * (1 + Math.floor(index / 2));
  const quantity = Math.round(random() * 3e8) / 1e8;
  return [index, 0, Date.now(), action, 4500, index, price, instrumentId, quantity, side];
};

const createFrame = (kind: number, name: string, rows: unknown[]) =>
  JSON.stringify({ m: kind, i: 0, n: name, o: JSON.stringify(rows) });

/** Returns the gateway's messages for an order book: first the whole book, then updates of 50 rows each. */
export function createBookFrames(instrumentId: number, updates: number): string[] {
  const rows = Array.from({ length: 2 * DEPTH }, (_, index) => createLevel(instrumentId, index, ADDED));
  const changes = () =>
    Array.from({ length: 50 }, () => createLevel(instrumentId, Math.floor(random() * 2 * DEPTH), CHANGED));
  return [
    createFrame(SNAPSHOT, 'SubscribeLevel2', rows),
    ...Array.from({ length: updates }, () => createFrame(EVENT, 'Level2UpdateEvent', changes())),
  ];
}
