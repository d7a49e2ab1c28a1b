const [SNAPSHOT, EVENT] = [1, 3];
const [ADDED, CHANGED] = [0, 1];
/** On each side; as many as a screen asks for. */
const DEPTH = 50;

let seed = 1;
const random = () => {
  seed = (seed * 16_807) % 2_147_483_647;
  return seed / 2_147_483_647;
};

const level = (instrumentId: number, index: number, action: number) => {
  const side = index % 2;
  const price = 4500 + (side ? 1 : -1) * (1 + Math.floor(index / 2));
  const quantity = Math.round(random() * 3e8) / 1e8;
  return [index, 0, Date.now(), action, 4500, index, price, instrumentId, quantity, side];
};

const frame = (kind: number, name: string, rows: unknown[]) =>
  JSON.stringify({ m: kind, i: 0, n: name, o: JSON.stringify(rows) });

/** What the gateway sends of a book: all of it, then updates of 50 rows. */
export function bookFrames(instrumentId: number, updates: number): string[] {
  const rows = Array.from({ length: 2 * DEPTH }, (_, index) => level(instrumentId, index, ADDED));
  const changes = () =>
    Array.from({ length: 50 }, () => level(instrumentId, Math.floor(random() * 2 * DEPTH), CHANGED));
  return [
    frame(SNAPSHOT, 'SubscribeLevel2', rows),
    ...Array.from({ length: updates }, () => frame(EVENT, 'Level2UpdateEvent', changes())),
  ];
}
