import { Hono } from 'hono';
import { kilometres } from '#/records/distance';
import { chance } from './chance';

/**
 * Stands in for the maps vendor with a made-up town under the real names of Dhaka's areas. Its streets lie where the
 * map of the whole world, seen as a square from 0 to 1, is cut into equal strips; every third one is a main road.
 */
export const STREETS = 2 ** 17;

const isMain = (street: number) => street % 3 === 0;
const roadName = (street: number) =>
  isMain(street) ? `Avenue ${((street / 3) % 9) + 1}` : `Road ${(street % 29) + 1}`;

const areas = [
  ['Dhanmondi', 1205, 23.7465, 90.376],
  ['Mohammadpur', 1207, 23.7662, 90.3589],
  ['Tejgaon', 1208, 23.7639, 90.3924],
  ['Gulshan', 1212, 23.7925, 90.4078],
  ['Banani', 1213, 23.794, 90.4043],
  ['Mirpur', 1216, 23.8042, 90.3667],
  ['Badda', 1212, 23.7806, 90.4267],
  ['Uttara', 1230, 23.8759, 90.3795],
  ['Motijheel', 1000, 23.733, 90.4172],
  ['Lalbagh', 1211, 23.7189, 90.3882],
] as const;

/** A place in numbers of streets. */
const streetsAt = ({ latitude, longitude }: { latitude: number; longitude: number }) => ({
  x: ((longitude + 180) / 360) * STREETS,
  y: (0.5 - Math.asinh(Math.tan((latitude * Math.PI) / 180)) / (2 * Math.PI)) * STREETS,
});

function crossingAt(place: { latitude: number; longitude: number }) {
  const { x, y } = streetsAt(place);
  return {
    latitude: (Math.atan(Math.sinh(2 * Math.PI * (0.5 - Math.round(y) / STREETS))) * 180) / Math.PI,
    longitude: (Math.round(x) / STREETS) * 360 - 180,
  };
}

/** From here on the vendor knows no address. */
const TOWN_RADIUS = 0.3;

function addressesAt(latitude: number, longitude: number) {
  const distance = (area: (typeof areas)[number]) => Math.hypot(area[2] - latitude, area[3] - longitude);
  const nearest = areas.reduce((best, area) => (distance(area) < distance(best) ? area : best));
  if (!(distance(nearest) < TOWN_RADIUS)) return [];
  const [area, postcode] = nearest;
  const { x, y } = streetsAt({ latitude, longitude });
  const house = 1 + Math.floor((x % 3) * 20);
  return [
    {
      formatted_address: `House ${house}, ${roadName(Math.round(y))}, ${area}, Dhaka ${postcode}, Bangladesh`,
      address_components: [
        { types: ['sublocality', 'political'], long_name: area },
        { types: ['administrative_area_level_2', 'political'], long_name: 'Dhaka District' },
        { types: ['country', 'political'], long_name: 'Bangladesh' },
      ],
    },
  ];
}

/** One tile of the map as a drawing, in which a street is one unit from the next and the tile's corner is 0, 0. */
function tile(zoom: number, column: number, row: number) {
  const span = STREETS / 2 ** zoom;
  const [left, top] = [column * span, row * span];
  /** The streets from a little before the tile to a little behind it; from afar there are none to be seen. */
  const streetsFrom = (start: number) =>
    zoom < 12 ? [] : Array.from({ length: Math.ceil(span) + 3 }, (_, index) => Math.floor(start) - 1 + index);
  const [across, down] = [streetsFrom(top), streetsFrom(left)];
  const roads = (width: number, color: string, which: (street: number) => boolean, shift = 0) =>
    `<path stroke="${color}" stroke-width="${width}" d="${[
      ...across.filter(which).map((y) => `M0 ${y + shift - top}h${span}`),
      ...down.filter(which).map((x) => `M${x + shift - left} 0v${span}`),
    ].join('')}"/>`;
  const eachBlock = (draw: (x: number, y: number) => string) =>
    zoom < 15 ? '' : down.flatMap((x) => across.map((y) => draw(x, y))).join('');
  const isStreet = (street: number) => !isMain(street);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256" viewBox="0 0 ${span} ${span}">
<rect width="${span}" height="${span}" fill="#f2f1ed"/>
${roads(0.015, '#e3e1da', () => zoom >= 15, 0.5)}
${eachBlock((x, y) => {
  const fill = chance(x, y) < 0.12 && (chance(x, y) < 0.03 ? '#bfdfec' : '#d3eacb');
  return fill ? `<rect x="${x - left}" y="${y - top}" width="1" height="1" fill="${fill}"/>` : '';
})}
${roads(0.07, '#dcd9d0', isStreet)}${roads(0.055, '#ffffff', isStreet)}
${roads(0.12, '#e6cf94', isMain)}${roads(0.1, '#fdf0cd', isMain)}
<g font-family="sans-serif" font-size="0.07" fill="#77736a" text-anchor="middle">
${eachBlock((x, y) => `<text x="${x - left + 0.5}" y="${y - top + 0.025}">${roadName(y)}</text>`)}
</g></svg>`;
}

/** Streets don't lead straight there. */
const DETOUR = 1.3;

function wayBetween(from: string, to: string) {
  const distance = DETOUR * kilometres(pointIn(from), pointIn(to));
  return distance < 1 ? `${Math.round(distance * 1000)} m` : `${distance.toFixed(1)} km`;
}

/** "23.79,90.4" */
function pointIn(text = '') {
  const [latitude = NaN, longitude = NaN] = text.split(',').map(Number);
  return { latitude, longitude };
}

/** Along the streets: to the nearest crossing, down one street and along another. */
function roadBetween(from: string, to: string) {
  const [start, end] = [pointIn(from), pointIn(to)];
  const [first, last] = [crossingAt(start), crossingAt(end)];
  return [start, first, { latitude: last.latitude, longitude: first.longitude }, last, end];
}

/** Each value as what it differs from the one before, five bits to a letter: the vendor's own shorthand. */
function encodeLine(points: { latitude: number; longitude: number }[]) {
  let before = [0, 0];
  return points
    .flatMap(({ latitude, longitude }) => {
      const now = [latitude, longitude].map((value) => Math.round(value * 1e5));
      const steps = now.map((value, axis) => value - before[axis]!);
      before = now;
      return steps;
    })
    .map((step) => {
      let letters = '';
      let left = step < 0 ? -2 * step - 1 : 2 * step;
      for (; left >= 32; left = Math.floor(left / 32)) letters += String.fromCharCode((left % 32) + 32 + 63);
      return letters + String.fromCharCode(left + 63);
    })
    .join('');
}

export const maps = new Hono()
  .get('/maps/api/geocode/json', (context) => {
    const { latitude, longitude } = pointIn(context.req.query('latlng'));
    return context.json({ results: addressesAt(latitude, longitude) });
  })
  .get('/maps/api/distancematrix/json', (context) => {
    const { origins = '', destinations = '' } = context.req.query();
    return context.json({ rows: [{ elements: [{ distance: { text: wayBetween(origins, destinations) } }] }] });
  })
  .get('/maps/api/directions/json', (context) => {
    const { origin = '', destination = '' } = context.req.query();
    return context.json({ routes: [{ overview_polyline: { points: encodeLine(roadBetween(origin, destination)) } }] });
  })
  .get('/tiles/:zoom/:column/:file', (context) => {
    const { zoom, column, file } = context.req.param();
    return context.body(tile(Number(zoom), Number(column), parseInt(file, 10)), 200, {
      'Content-Type': 'image/svg+xml',
      'Cache-Control': 'max-age=86400',
    });
  });
