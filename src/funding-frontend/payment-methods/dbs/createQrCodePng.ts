import { encode } from 'uqr';

const PIXELS_PER_MODULE = 8;

const pngSignature = [0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a];

const toUint32Bytes = (number: number) => [24, 16, 8, 0].map((shift) => (number >>> shift) & 255);

function crc32(bytes: readonly number[]) {
  let crc = -1;
  for (const byte of bytes) {
    crc ^= byte;
    for (let bit = 0; bit < 8; bit += 1) crc = (crc >>> 1) ^ (crc & 1 ? 0xed_b8_83_20 : 0);
  }
  return ~crc >>> 0;
}

function adler32(bytes: readonly number[]) {
  let [low, high] = [1, 0];
  for (const byte of bytes) {
    low = (low + byte) % 65_521;
    high = (high + low) % 65_521;
  }
  return high * 65_536 + low;
}

/** Wraps bytes in an uncompressed zlib stream. */
function createStoredZlibStream(bytes: readonly number[]) {
  const maxBlockSize = 65_535;
  const stored = [0x78, 0x01];
  for (let start = 0; start < bytes.length; start += maxBlockSize) {
    const block = bytes.slice(start, start + maxBlockSize);
    const length = [block.length & 255, block.length >>> 8];
    stored.push(start + maxBlockSize >= bytes.length ? 1 : 0, ...length, ...length.map((byte) => 255 - byte));
    for (const byte of block) stored.push(byte);
  }
  return [...stored, ...toUint32Bytes(adler32(bytes))];
}

function createPngChunk(name: string, content: readonly number[]) {
  const typeAndData = [...Array.from(name, (letter) => letter.charCodeAt(0)), ...content];
  return [...toUint32Bytes(content.length), ...typeAndData, ...toUint32Bytes(crc32(typeAndData))];
}

/**
 * Returns a QR code as a black-and-white PNG image. Builds the file byte by byte, because phones have no canvas to draw
 * the code on.
 */
export function createQrCodePng(text: string) {
  const { data, size } = encode(text, { border: 4 });
  // Each module (square) of the QR code is eight pixels wide, which is one byte. Set bits are white.
  const rows = data.flatMap((modules) => {
    const row = [0, ...modules.map((isDark) => (isDark ? 0 : 255))];
    return Array.from({ length: PIXELS_PER_MODULE }, () => row).flat();
  });
  const side = toUint32Bytes(size * PIXELS_PER_MODULE);
  const png = [
    ...pngSignature,
    ...createPngChunk('IHDR', [...side, ...side, 1, 0, 0, 0, 0]),
    ...createPngChunk('IDAT', createStoredZlibStream(rows)),
    ...createPngChunk('IEND', []),
  ];
  return { base64: btoa(png.map((byte) => String.fromCharCode(byte)).join('')) };
}
