import { readFileSync } from 'node:fs';
import path from 'node:path';

const SIGNS: Readonly<Record<string, string>> = JSON.parse(
  readFileSync(path.join(__dirname, 'signs.json'), 'utf8'),
);

interface Ground {
  readonly from: string;
  readonly to: string;
  readonly ink: string;
}

const GROUNDS: Readonly<Record<string, Ground>> = {
  blue: { from: '#dce9f7', to: '#b9d3ee', ink: '#1d4e89' },
  red: { from: '#fde6df', to: '#f7c6b8', ink: '#b23a1d' },
  green: { from: '#e0f2e6', to: '#bce0ca', ink: '#22683f' },
  yellow: { from: '#fdf2d0', to: '#f8dd94', ink: '#8a5a00' },
  purple: { from: '#ece5f8', to: '#d3c3ee', ink: '#5b3a99' },
  teal: { from: '#d9f1f2', to: '#aedfe2', ink: '#0d6470' },
};

const getGround = (colour: string): Ground => GROUNDS[colour] ?? (GROUNDS.blue as Ground);

const draw = (sign: string, colour: string, width: number, height: number): string | undefined => {
  const drawing = SIGNS[sign];
  if (!drawing) return undefined;
  const { from, to, ink } = getGround(colour);
  const size = height * 0.62;
  const scale = size / 256;
  const x = (width - size) / 2;
  const y = (height - size) / 2;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">
<defs><linearGradient id="g" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>
<rect width="${width}" height="${height}" fill="url(#g)"/>
<circle cx="${width * 0.12}" cy="${height * 0.95}" r="${height * 0.42}" fill="#fff" opacity="0.28"/>
<circle cx="${width * 0.93}" cy="${height * 0.08}" r="${height * 0.3}" fill="#fff" opacity="0.35"/>
<g transform="translate(${x} ${y}) scale(${scale})" fill="${ink}">${drawing}</g>
</svg>`;
};

const SKINS = ['#f2c9a8', '#e0a97f', '#c68658', '#8d5a3a', '#f6d7c0'];
const HAIRS = ['#3a2a21', '#6b4226', '#1d1d25', '#b07a3c', '#7a7f87'];
const SHIRTS = ['#1d4e89', '#2f6f4f', '#b23a1d', '#5b3a99', '#0d6470', '#8a5a00'];

const pick = (list: readonly string[], seed: number): string => list[seed % list.length] ?? '#888888';

const drawPortrait = (name: string): string => {
  const seed = [...name].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), 7) % 100_003;
  const hair = pick(HAIRS, Math.floor(seed / 7));
  const skin = pick(SKINS, seed);
  const isLong = seed % 2 === 0;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="200" height="200">
<rect width="200" height="200" fill="${getGround(Object.keys(GROUNDS)[seed % 6] ?? 'blue').from}"/>
${isLong ? `<path d="M52 96a48 48 0 0 1 96 0v54H52z" fill="${hair}"/>` : ''}
<path d="M28 200c0-40 32-56 72-56s72 16 72 56z" fill="${pick(SHIRTS, Math.floor(seed / 3))}"/>
<path d="M84 122h32v30a16 16 0 0 1-32 0z" fill="${skin}"/>
<ellipse cx="100" cy="92" rx="35" ry="41" fill="${skin}"/>
<path d="M63 90c-3-38 18-50 37-50s41 11 37 50c-6-22-18-28-37-28s-31 6-37 28z" fill="${hair}"/>
<circle cx="87" cy="95" r="3.4" fill="#2a2a2a"/><circle cx="113" cy="95" r="3.4" fill="#2a2a2a"/>
<path d="M87 112q13 10 26 0" fill="none" stroke="#2a2a2a" stroke-width="3" stroke-linecap="round"/>
</svg>`;
};

/** The drawing at an address below /media/, made when it is asked for. */
export const getDrawing = (address: string): string | undefined => {
  const [folder, file = ''] = address.split('/');
  const [name = '', colour = 'blue'] = decodeURIComponent(file)
    .replace(/\.svg$/, '')
    .split('.');
  if (folder === 'pictures') return draw(name, colour, 800, 500);
  if (folder === 'squares') return draw(name, colour, 400, 400);
  return folder === 'portraits' && name ? drawPortrait(name) : undefined;
};
