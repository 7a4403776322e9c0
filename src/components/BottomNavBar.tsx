interface Props {
  /** The page that the bar stands on, when it is one of the bar's own. */
  active?: 'home' | 'vehicles' | 'drivers' | 'orders' | 'notifications';
}

export function BottomNavBar(_props: Props) {
  return null;
}
