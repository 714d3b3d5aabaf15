/*
 * Decodes the generated PNG with Node's own zlib and compares it with the modules of the QR code,
 * so the handwritten checksums and compression are tested against an independent implementation.
 * The second text has 2,000 characters, which makes the pixel data too large for a single stored
 * block of 65,535 bytes.
 */
import { crc32, inflateSync } from 'node:zlib';
import { encode } from 'uqr';
import { createQrCodePng } from './createQrCodePng';

/** Returns the chunks of a PNG image and verifies their checksums. */
function readPng(bytes: Buffer) {
  const chunks: Record<string, Buffer> = {};
  // Starts after the signature of eight bytes. A chunk has 12 bytes besides its data: length, name
  // and checksum. IHDR has 13 bytes of data, so the next chunk starts at 8 + 12 + 13 = 33.
  for (let offset = 8; offset < bytes.length;) {
    const length = bytes.readUInt32BE(offset);
    const typeAndData = bytes.subarray(offset + 4, offset + 8 + length);
    expect(bytes.readUInt32BE(offset + 8 + length)).toBe(crc32(typeAndData));
    chunks[typeAndData.subarray(0, 4).toString()] = typeAndData.subarray(4);
    offset += 12 + length;
  }
  return chunks;
}

test.each(['PAYNOW|200077700K|7100010', 'long '.repeat(400)])(
  'creates an image of the QR code for the text "%.20s…"',
  (text) => {
    const bytes = Buffer.from(createQrCodePng(text).base64, 'base64');
    expect(bytes.subarray(1, 4).toString()).toBe('PNG');
    const { IHDR, IDAT, IEND } = readPng(bytes);
    const { data, size } = encode(text, { border: 4 });
    expect([IHDR!.readUInt32BE(0), IHDR!.readUInt32BE(4), IEND!.length]).toEqual([size * 8, size * 8, 0]);
    const pixels = inflateSync(IDAT!);
    // Each module is one byte wide and eight rows high, and each row starts with a filter byte.
    expect(pixels).toHaveLength(size * 8 * (size + 1));
    // Reads the first of the eight pixel rows per module row, without its filter byte. For size
    // 29, module row 1 covers bytes 241 to 269.
    const renderedRows = data.map((_, row) => [
      ...pixels.subarray(row * 8 * (size + 1) + 1, (row * 8 + 1) * (size + 1)),
    ]);
    expect(renderedRows).toEqual(data.map((modules) => modules.map((isDark) => (isDark ? 0 : 255))));
  },
);
