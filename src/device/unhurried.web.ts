import { InteractionManager } from 'react-native';

/**
 * A browser draws the further rows of a list when it has nothing else to do: while something moves on a slow machine, that
 * is never, and the list reads no further. With a limit, in milliseconds, it does so between two pictures.
 */
InteractionManager.setDeadline(8);
