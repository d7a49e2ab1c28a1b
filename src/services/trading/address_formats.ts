import { sha256 } from '@noble/hashes/sha2.js';
import { keccak_256 } from '@noble/hashes/sha3.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

// Addresses carry a sum of themselves, so that a slip of the finger is no other address.

type Format = (address: string) => boolean;

const BASE_58 = '123456789ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz';
const RIPPLE_58 = 'rpshnaf39wBUDNEGHJKLM4PQRST7VWXYZ2bcdeCg65jkm8oFqi1tuvAxyz';
const BASE_32 = 'qpzry9x8gf2tvdw0s3jn54khce6mua7l';

/** Nothing where a sign isn't one of the alphabet. */
function readBase58(text: string, alphabet: string): Uint8Array | undefined {
  let value = 0n;
  for (const sign of text) {
    const digit = alphabet.indexOf(sign);
    if (digit < 0) return undefined;
    value = value * 58n + BigInt(digit);
  }
  const zeros = [...text].findIndex((sign) => sign !== alphabet[0]);
  const hex = value ? value.toString(16) : '';
  return hexToBytes(
    '00'.repeat(zeros < 0 ? text.length : zeros) + hex.padStart(hex.length + (hex.length % 2), '0'),
  );
}

/** A first byte that names the network, twenty of the address, four of the sum. */
const base58 =
  (networks: number[], alphabet = BASE_58): Format =>
  (address) => {
    const bytes = readBase58(address, alphabet);
    if (bytes?.length !== 25 || !networks.includes(bytes[0] ?? -1)) return false;
    const sum = sha256(sha256(bytes.subarray(0, 21))).subarray(0, 4);
    return bytesToHex(sum) === bytesToHex(bytes.subarray(21));
  };

/** The sum of a text in base 32, over its digits: the same for every right address of a kind. */
function polymod(digits: number[], { generators, bits }: { generators: bigint[]; bits: bigint }): bigint {
  let sum = 1n;
  for (const digit of digits) {
    const top = sum >> bits;
    sum = ((sum & ((1n << bits) - 1n)) << 5n) ^ BigInt(digit);
    generators.forEach((generator, i) => {
      if ((top >> BigInt(i)) & 1n) sum ^= generator;
    });
  }
  return sum;
}

const SEGWIT = { bits: 25n, generators: [0x3b6a57b2n, 0x26508e6dn, 0x1ea119fan, 0x3d4233ddn, 0x2a1462b3n] };
const CASH = {
  bits: 35n,
  generators: [0x98f2bc8e61n, 0x79b76d99e2n, 0xf33e5fb3c4n, 0xae2eabe2a8n, 0x1e4f43e470n],
};

/** Small letters or capitals, never both. */
const inOneCase = (text: string) => text === text.toLowerCase() || text === text.toUpperCase();
const digitsOf = (text: string) => [...text].map((sign) => BASE_32.indexOf(sign));
const lowBits = (text: string) => [...utf8ToBytes(text)].map((code) => code & 31);

const segwit =
  (network: string): Format =>
  (address) => {
    const text = address.toLowerCase();
    const digits = digitsOf(text.slice(network.length + 1));
    if (!inOneCase(address) || !text.startsWith(`${network}1`) || digits.includes(-1)) return false;
    const [version = 0] = digits;
    const isLong = digits.length === 59; // 32 bytes; the others have 20
    if (version > 16 || !(isLong || (version === 0 && digits.length === 39))) return false;
    const start = [...utf8ToBytes(network)].map((code) => code >> 5);
    const sum = polymod([...start, 0, ...lowBits(network), ...digits], SEGWIT);
    return sum === (version ? 0x2bc830a3n : 1n);
  };

const cash: Format = (address) => {
  const text = address.toLowerCase().replace(/^bitcoincash:/, '');
  const digits = digitsOf(text);
  if (!inOneCase(address) || digits.length !== 42 || digits.includes(-1)) return false;
  return polymod([...lowBits('bitcoincash'), 0, ...digits], CASH) === 1n;
};

/** The capitals among the letters are the sum; who writes none leaves it out. */
const ether: Format = (address) => {
  const [, digits = ''] = /^0x([0-9a-f]{40})$/i.exec(address) ?? [];
  if (!digits || inOneCase(digits)) return Boolean(digits);
  const sum = bytesToHex(keccak_256(utf8ToBytes(digits.toLowerCase())));
  return [...digits].every(
    (sign, i) => (Number.parseInt(sum[i] ?? '', 16) > 7 ? sign.toUpperCase() : sign.toLowerCase()) === sign,
  );
};

/** Assets with a network of their own. What lives on several is known by its networks alone. */
const FORMATS: Record<string, Format[]> = {
  BTC: [base58([0x00, 0x05]), segwit('bc')],
  LTC: [base58([0x30, 0x32, 0x05]), segwit('ltc')],
  BCH: [base58([0x00, 0x05]), cash],
  DOGE: [base58([0x1e, 0x16])],
  DASH: [base58([0x4c, 0x10])],
  TRX: [base58([0x41])],
  XRP: [base58([0x00], RIPPLE_58)],
  SOL: [(address) => readBase58(address, BASE_58)?.length === 32],
  ETH: [ether],
  ETC: [ether],
  AVAX: [ether],
};

/** Whether an address can be one of the asset's; undefined where that can't be told. */
export const isAddressOf = (symbol: string, address: string): boolean | undefined =>
  FORMATS[symbol.toUpperCase()]?.some((fits) => fits(address));
