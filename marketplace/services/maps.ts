/*
 * Imitates a map provider from a fixed list of places and buildings, without any stored state.
 * Tiles are drawn as SVG on request: building coordinates are projected to world pixels and then
 * shifted into the requested tile. The two place routes work as a pair, as the search returns a
 * `place_id` with which the details, including the coordinates, are fetched.
 */
import { type Context, Hono } from 'hono';
import { buildings, places } from '../records/places';

/** Width and height of a map tile, in pixels. */
const TILE = 256;

/** Web Mercator projection: the pixel of a place on the map of the whole world at a zoom level. */
function pixelOf({ lat, lng }: { lat: number; lng: number }, zoom: number) {
  // The world doubles in width with each zoom level: 256 pixels at zoom 0, 512 at zoom 1, 1024 at
  // zoom 2.
  const world = TILE * 2 ** zoom;
  const latitude = (lat * Math.PI) / 180;
  // `x` grows to the east and `y` to the south. Latitude 0 and longitude 0 fall in the middle: at
  // zoom 1 both are 256. The formula for `y` goes to infinity at the poles, so it suits only
  // places between them.
  return {
    x: ((lng + 180) / 360) * world,
    y: ((1 - Math.log(Math.tan(latitude) + 1 / Math.cos(latitude)) / Math.PI) / 2) * world,
  };
}

/** Draws a map tile with invented streets and parks, and the names of the known buildings. */
function drawTile(zoom: number, column: number, row: number): string {
  // Subtracting the tile's origin gives positions within the tile: a world `x` of 600 in column 2
  // becomes 600 - 512 = 88. Names are placed for all buildings, and those outside the view box
  // aren't visible.
  const names = buildings.map(({ name, ...place }) => {
    const { x, y } = pixelOf(place, zoom);
    return `<text x="${x - column * TILE}" y="${y - row * TILE + 16}">${name}</text>`;
  });
  // Depends only on the tile's position, so a tile looks the same each time. Column 1, row 1 gives
  // 20, a multiple of 5, and has a park; column 1, row 0 gives 7 and has none.
  const park = (column * 7 + row * 13) % 5 === 0 ? '<rect x="76" y="76" width="104" height="84" fill="#cfe8c6"/>' : '';
  // Names are drawn from zoom 12 on; at lower levels the tile shows only streets and parks.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${TILE}" height="${TILE}" viewBox="0 0 ${TILE} ${TILE}">
    <rect width="${TILE}" height="${TILE}" fill="#f1eee8"/>${park}
    <path d="M0 64H256M0 172H256M64 0V256M192 0V256" stroke="white" stroke-width="9"/>
    <path d="M0 236H256M236 0V256" stroke="#f7d9a0" stroke-width="12"/>
    <g fill="#45506b" font-family="sans-serif" font-size="12" text-anchor="middle">${zoom > 11 ? names.join('') : ''}</g>
  </svg>`;
}

/**
 * A request without `key` yields undefined, which differs from any string, so it is refused.
 */
const hasWrongKey = (c: Context) => c.req.query('key') !== (process.env.EXPO_PUBLIC_PLACES_API_KEY ?? '');

export const mapService = () =>
  new Hono()
    .get('/tiles/:zoom/:column/:row', (c) => {
      const { zoom, column, row } = c.req.param();
      return c.body(drawTile(Number(zoom), Number(column), Number(row)), 200, { 'Content-Type': 'image/svg+xml' });
    })
    .get('/places/autocomplete/json', (c) => {
      if (hasWrongKey(c)) return c.json({ error: 'The key is missing or wrong' }, 403);
      // Each word must occur somewhere in the name or address, in any order and also inside longer
      // words. An empty input splits into one empty word, which every text contains, so the first
      // five places are suggested.
      const words = (c.req.query('input') ?? '').toLowerCase().split(/\W+/);
      const found = places.filter(({ name, formatted_address }) => {
        const text = `${name} ${formatted_address}`.toLowerCase();
        return words.every((word) => text.includes(word));
      });
      return c.json({
        predictions: found
          .slice(0, 5)
          .map(({ place_id, name, formatted_address }) => ({ place_id, description: `${name}, ${formatted_address}` })),
      });
    })
    .get('/places/details/json', (c) => {
      if (hasWrongKey(c)) return c.json({ error: 'The key is missing or wrong' }, 403);
      const found = places.find(({ place_id }) => place_id === c.req.query('place_id'));
      if (!found) return c.json({ error: 'There is no such place' }, 404);
      const { name, formatted_address, lat, lng } = found;
      return c.json({ result: { name, formatted_address, geometry: { location: { lat, lng } } } });
    });
