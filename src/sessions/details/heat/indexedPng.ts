/** A PNG palette of 256 colours. */
export interface Palette {
  /** Three bytes for each colour: red, green and blue. */
  colors: Uint8Array;
  opacities: Uint8Array;
}

const SIGNATURE = [0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a];
const EIGHT_BITS_BY_PALETTE = [8, 3, 0, 0, 0];

const CRC_TABLE = Uint32Array.from({ length: 256 }, (_, byte) => {
  let crc = byte;
  for (let bit = 0; bit < 8; bit += 1) {
    crc = crc & 1 ? 0xedb88320 ^ (crc >>> 1) : crc >>> 1;
  }
  return crc;
});

const crcOf = (bytes: Uint8Array) => {
  let crc = 0xffffffff;
  bytes.forEach((byte) => {
    crc = (CRC_TABLE[(crc ^ byte) & 0xff] ?? 0) ^ (crc >>> 8);
  });
  return ~crc;
};

const adlerOf = (bytes: Uint8Array) => {
  let sum = 1;
  let sumOfSums = 0;
  // For up to 64 KB, both sums stay small enough to be exact, so one modulo at the end is enough.
  bytes.forEach((byte) => {
    sum += byte;
    sumOfSums += sum;
  });
  return (sumOfSums % 65521) * 65536 + (sum % 65521);
};

const uint32Bytes = (value: number) =>
  [value >>> 24, value >>> 16, value >>> 8, value].map((byte) => byte & 0xff);

const concatBytes = (...parts: readonly ArrayLike<number>[]) => {
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let offset = 0;
  for (const part of parts) {
    whole.set(part, offset);
    offset += part.length;
  }
  return whole;
};

const chunk = (name: string, content: ArrayLike<number>) => {
  const named = concatBytes(
    [...name].map((letter) => letter.charCodeAt(0)),
    content,
  );
  return concatBytes(uint32Bytes(content.length), named, uint32Bytes(crcOf(named)));
};

/**
 * Stores the bytes in one uncompressed block, since compressing would take longer than reading the larger picture.
 */
const zlibStored = (bytes: Uint8Array) => {
  const { length } = bytes;
  const size = [length & 0xff, length >> 8];
  return concatBytes(
    [0x78, 0x01, 1, ...size, ...size.map((byte) => byte ^ 0xff)],
    bytes,
    uint32Bytes(adlerOf(bytes)),
  );
};

/** Adds the filter type 0 (none) at the beginning of each line, as the PNG format requires. */
const addFilterBytes = (pixels: Uint8Array, width: number) => {
  const height = pixels.length / width;
  const lines = new Uint8Array(pixels.length + height);
  for (let line = 0; line < height; line += 1) {
    lines.set(pixels.subarray(line * width, (line + 1) * width), line * (width + 1) + 1);
  }
  return lines;
};

/** Makes a PNG file of up to 64 KB. `pixels` holds the number of each pixel's colour in the palette. */
export const indexedPng = (pixels: Uint8Array, width: number, { colors, opacities }: Palette) =>
  concatBytes(
    SIGNATURE,
    chunk('IHDR', [...uint32Bytes(width), ...uint32Bytes(pixels.length / width), ...EIGHT_BITS_BY_PALETTE]),
    chunk('PLTE', colors),
    chunk('tRNS', opacities),
    chunk('IDAT', zlibStored(addFilterBytes(pixels, width))),
    chunk('IEND', []),
  );
