/** What calls are about: each shows one subject, or changes it. */
export type Subject =
  | 'address'
  | 'bid'
  /** What an order would cost this user. */
  | 'cost'
  | 'driver'
  | 'garage'
  | 'health'
  | 'jobCard'
  | 'match'
  | 'money'
  | 'notification'
  | 'offer'
  | 'order'
  | 'paper'
  | 'part'
  | 'passage'
  | 'presence'
  | 'price'
  | 'review'
  | 'sales'
  | 'team'
  | 'technician'
  /** What day it is. */
  | 'today'
  | 'trade'
  | 'user'
  | 'vehicle'
  | 'wash';

/** What changes along with it. */
const FOLLOWS: { readonly [Changed in Subject]?: readonly Subject[] } = {
  address: ['order'],
  driver: ['vehicle'],
  health: ['vehicle'],
  jobCard: ['order', 'part'],
  offer: ['driver', 'vehicle'],
  order: ['cost', 'driver', 'jobCard', 'money', 'notification', 'sales', 'vehicle', 'wash'],
  paper: ['money'],
  price: ['cost', 'garage'],
  review: ['garage', 'order'],
  today: ['cost', 'sales'],
  trade: ['bid'],
  user: ['garage'],
  vehicle: ['driver'],
};

/** These, and whatever follows from their change. */
export function affectedBy(changed: readonly Subject[]): ReadonlySet<Subject> {
  const all = new Set(changed);
  // A set's own loop also comes to what is added on the way.
  for (const one of all) FOLLOWS[one]?.forEach((next) => all.add(next));
  return all;
}
