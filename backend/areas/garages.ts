import type { Answers } from '../answers';

export const garages = {
  GET_NEARBY_GARAGES: ({ currentLat, currentLong, rank }, { world }) => ({
    GetNearestGarage_ResultList: world.garages
      .filter((garage) => garage.rank === rank)
      .map(({ Id, Name, Address, GaragePic, Latitude, Longitude }) => ({
        Id,
        Name,
        Address,
        GaragePic,
        Distance: kilometres(Latitude - currentLat, Longitude - currentLong, currentLat),
      }))
      .filter(({ Distance }) => Distance < NEARBY)
      .sort((one, other) => one.Distance - other.Distance),
  }),
} satisfies Answers;

/** In kilometres. */
const NEARBY = 40;
const DEGREE = 111.2;

/** Flat geometry is close enough within a city. */
function kilometres(north: number, east: number, latitude: number) {
  const distance = DEGREE * Math.hypot(north, east * Math.cos((latitude * Math.PI) / 180));
  return Math.round(distance * 10) / 10;
}
