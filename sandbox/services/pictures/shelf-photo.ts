import type { Random } from '../../server/random';
import type { World } from '../../server/world';
import { storeFile } from '../storage';

const SHOTS = ['#7ea8c9 #dfe9ef', '#a9bf8f #eef3e6', '#c9a27e #f5ece3'];

/** A stand-in for a photo that somebody has taken: a wall, a floor and a shelf. Gives the name it is stored under. */
export function storeShelfPhoto(world: World, name: string, random: Random): string {
  const [dark, pale] = random.pick(SHOTS).split(' ');
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120"><path fill="${pale}" d="M0 0h120v120H0z"/><path fill="${dark}" d="M14 22h92v8H14zm0 30h92v8H14zm0 30h92v8H14zM0 104h120v16H0z"/></svg>`;
  return storeFile(world, name, Buffer.from(drawing), 'image/svg+xml');
}
