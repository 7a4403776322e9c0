/*
 * Wraps the address of a stored calendar picture as an image source.
 */
import { storeImage } from '#/components/basics/images';

export const calendarPicture = { uri: storeImage('images/services/shortcut_calendar.png') };
