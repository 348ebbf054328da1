/*
 * Draws a small PNG in memory, without an image library. `portrait` computes the pixels row by
 * row, and `chunk` wraps each section in the length and checksum that the format demands.
 */
import { crc32, deflateSync } from 'node:zlib';

function chunk(kind: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(kind), data]);
  const frame = Buffer.alloc(8);
  // The length counts the data alone, while the checksum covers the kind too.
  frame.writeUInt32BE(data.length, 0);
  frame.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([frame.subarray(0, 4), body, frame.subarray(4)]);
}

const SIZE = 96;

/** A PNG of head and shoulders before a ground whose colour depends on the seed. */
export function portrait(seed: number): Buffer {
  // The remainders keep the ground darker than the figure's 250. Seed 1 gives 157, 183 and 221.
  const ground = [120 + ((seed * 37) % 100), 130 + ((seed * 53) % 90), 150 + ((seed * 71) % 80)];
  const figure = [250, 250, 250];
  const rows = Array.from({ length: SIZE }, (_, y) => {
    const pixels = Array.from({ length: SIZE }, (_, x) => {
      const head = Math.hypot(x - 48, y - 36) < 17;
      const shoulders = Math.hypot((x - 48) * 0.9, y - 92) < 32;
      return head || shoulders ? figure : ground;
    });
    // The leading 0 is the row's filter type: bytes stand as they are.
    return Buffer.from([0, ...pixels.flat()]);
  });
  const header = Buffer.alloc(13);
  header.writeUInt32BE(SIZE, 0);
  header.writeUInt32BE(SIZE, 4);
  header.set([8, 2], 8); // eight bits a colour, red, green and blue
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(Buffer.concat(rows))),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
