import { COLOR_GRAY } from './colors';
import { Icon } from './Icon';

/** At the end of a row that leads further. */
export const Chevron = () => <Icon name="chevron-right" color={COLOR_GRAY} />;
