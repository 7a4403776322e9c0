interface Point {
  latitude: number;
  longitude: number;
}

const DEGREE = 111.2;

/** By air, to a tenth. Flat geometry is close enough within a city. */
export function kilometres(from: Point, to: Point) {
  const east = (to.longitude - from.longitude) * Math.cos((from.latitude * Math.PI) / 180);
  return Math.round(DEGREE * Math.hypot(to.latitude - from.latitude, east) * 10) / 10;
}
