import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { create } from 'qrcode';
import config from '../playwright.config';

const WIDTH = 640;
const HEIGHT = 480;
const DOT = 12;
const [BLACK, WHITE, GREY] = [16, 235, 128];

/** A film of a QR code. */
function codeFilm(text: string) {
  const { modules } = create(text);
  const [left, top] = [WIDTH, HEIGHT].map((side) => Math.floor((side - modules.size * DOT) / 2)) as [number, number];
  const light = Buffer.alloc(WIDTH * HEIGHT, WHITE);
  for (let row = 0; row < modules.size * DOT; row++)
    for (let column = 0; column < modules.size * DOT; column++)
      if (modules.get(Math.floor(row / DOT), Math.floor(column / DOT)))
        light[(top + row) * WIDTH + left + column] = BLACK;
  const colour = Buffer.alloc((WIDTH * HEIGHT) / 2, GREY);
  const picture = Buffer.concat([Buffer.from('FRAME\n'), light, colour]);
  const file = join(mkdtempSync(join(tmpdir(), 'film-')), 'code.y4m');
  const head = Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\n`);
  writeFileSync(file, Buffer.concat([head, picture, picture]));
  return file;
}

/** For a browser whose camera sees a QR code. */
export function cameraSees(text: string) {
  const { launchOptions } = config.use!;
  const args = [...(launchOptions?.args ?? []), `--use-file-for-fake-video-capture=${codeFilm(text)}`];
  return { launchOptions: { ...launchOptions, args } };
}
