/**
 * Makes the app's pictures. `npm run pictures` takes about a quarter of an hour. With names after `--`, it makes only
 * these: a picture ("Sleep2"), a family of pictures ("Sleep"), or the table of icons ("icons"). It needs Chromium at
 * CHROMIUM or /usr/bin/chromium. Format the icon table afterwards: `npx biome check --write ui-components/src/images`.
 */
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { drawScene, SIZE } from './drawScene';
import { scenes } from './scenes';
import { familyOf, shotPictures } from './shots/catalogue';
import { renderShot } from './studio/render';
import { writePictureTables } from './writePictureTables';

const ROOT = join(import.meta.dirname, '..');
const ICONS = join(ROOT, 'ui-components/src/images/icons');
const DRAWINGS = join(ROOT, 'pictures/drawings');
const LOGO_FONT = join(ROOT, 'node_modules/@expo-google-fonts/figtree/900Black/Figtree_900Black.ttf');

const write = (path: string, content: string | Buffer) => {
  mkdirSync(dirname(join(ROOT, path)), { recursive: true });
  writeFileSync(join(ROOT, path), content);
};

const attribute = (element: string, name: string) => new RegExp(`\\b${name}="([^"]*)"`).exec(element)?.[1];

/** The logo of another company, which keeps its own colours everywhere. */
const logoShape = (paths: readonly string[]) => ({
  parts: paths.map((path) => ({ color: attribute(path, 'fill'), fill: attribute(path, 'd') })),
});

const iconShape = (svg: string) => {
  const paths = svg.match(/<path [^>]*>/g) ?? [];
  const colors = new Set(paths.map((path) => attribute(path, 'fill')));
  if (colors.size > 1 && !colors.has(undefined)) return logoShape(paths);
  const joined = (isFilled: boolean) =>
    paths
      .filter((path) => isFilled === (attribute(path, 'fill') !== undefined))
      .map((path) => attribute(path, 'd'))
      .join('');
  const color = attribute(svg, 'stroke');
  const shape = { color: color === '#ffffff' ? undefined : color, stroke: joined(false), fill: joined(true) };
  return Object.fromEntries(Object.entries(shape).filter(([, value]) => value));
};

/** All icons have the same style, so `Icon` needs only their paths. */
const makeIcons = () => {
  const shapes = readdirSync(ICONS)
    .filter((file) => file.endsWith('.svg'))
    .map((file) => [basename(file, '.svg'), iconShape(readFileSync(join(ICONS, file), 'utf8'))]);
  const table = JSON.stringify(Object.fromEntries(shapes), null, 2);
  write(
    'ui-components/src/images/iconShapes.ts',
    `// Made by pictures/makePictures.ts from the files in icons/.\nexport const iconShapes = ${table} as const;\n`,
  );
};

const drawingPath = (name: string) => {
  if (name.endsWith('icon')) return `assets/${name}.png`;
  if (name.startsWith('emoji')) return `ui-components/src/images/emojis/${name}.png`;
  const isOfKit = ['halvorn-one-logo', 'logoVertical', 'componentProfileAvaterEmpty'].includes(name);
  return `${isOfKit ? 'ui-components/src/images' : 'src/common/img'}/${name}.png`;
};

const makeDrawing = async (browser: Browser, name: string) => {
  const svg = readFileSync(join(DRAWINGS, `${name}.svg`), 'utf8');
  const size = { width: Number(attribute(svg, 'width')), height: Number(attribute(svg, 'height')) };
  // The app's icons already have their final size. The other drawings are enlarged for sharp screens.
  const page = await browser.newPage({ viewport: size, deviceScaleFactor: size.width > 1000 ? 1 : 3 });
  const font = readFileSync(LOGO_FONT).toString('base64');
  await page.setContent(
    `<style>@font-face{font-family:"Figtree Black";src:url(data:font/ttf;base64,${font})}
    body{margin:0}svg{display:block}</style>${svg}`,
  );
  await page.evaluate(() => document.fonts.ready);
  write(drawingPath(name), await page.screenshot({ omitBackground: true }));
  await page.close();
};

const scenePath = (name: string) =>
  `${name.startsWith('mod') ? 'src/common/styles/halvornOne/images' : 'src/common/img'}/${name}.webp`;

const makeScene = async (browser: Browser, name: string) => {
  const scene = scenes[name];
  if (!scene) throw new Error(`No scene is called ${name}.`);
  const pixels = Buffer.from(drawScene(scene)).toString('base64');
  const page = await browser.newPage();
  const address = await page.evaluate(
    ({ pixels, width, height }) => {
      const canvas = Object.assign(document.createElement('canvas'), { width, height });
      const bytes = Uint8ClampedArray.from(atob(pixels), (character) => character.charCodeAt(0));
      canvas.getContext('2d')?.putImageData(new ImageData(bytes, width, height), 0, 0);
      return canvas.toDataURL('image/webp', 0.72);
    },
    { pixels, ...SIZE },
  );
  write(scenePath(name), Buffer.from(address.split(',')[1] ?? '', 'base64'));
  await page.close();
};

const wantedNames = process.argv.slice(2);
const isWanted = (name: string) =>
  wantedNames.length === 0 || wantedNames.includes(name) || wantedNames.includes(familyOf(name));

/** The number of pages that draw at the same time: one can compile its shader while another draws. */
const PAGES = 3;

const makeShots = async (browser: Browser) => {
  const waiting = shotPictures.filter(({ name }) => isWanted(name));
  const work = async () => {
    const page = await browser.newPage();
    for (let picture = waiting.shift(); picture; picture = waiting.shift()) {
      const { name, path, draw, format } = picture;
      const content = await renderShot(page, draw(), format).catch((error) => {
        throw new Error(`${name} could not be drawn.`, { cause: error });
      });
      write(path, content);
    }
    await page.close();
  };
  await Promise.all(Array.from({ length: PAGES }, work));
};

/** Draws without a graphics card, so that every machine makes the same pictures. */
const WITHOUT_GRAPHICS_CARD = [
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--ignore-gpu-blocklist',
];

const makePictures = async () => {
  if (isWanted('icons')) makeIcons();
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: WITHOUT_GRAPHICS_CARD,
  });
  for (const file of readdirSync(DRAWINGS)) {
    const name = basename(file, '.svg');
    if (isWanted(name)) await makeDrawing(browser, name);
  }
  for (const name of Object.keys(scenes).filter(isWanted)) await makeScene(browser, name);
  await makeShots(browser);
  await browser.close();
  writePictureTables();
};

makePictures();
