/** A browser has nothing over the app. */
export { Fragment as AboveScreens } from 'react';
