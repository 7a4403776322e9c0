import { useEffect, useState, type ComponentType } from 'react';
import { Loader } from '#/components/Loader';

/**
 * A screen whose code is loaded when it is first opened. React's own `lazy` holds a loader up for 300 ms, however soon
 * the code is there; on a phone it is there at once.
 */
export function lazy(load: () => Promise<{ default: ComponentType }>): ComponentType {
  let Loaded: ComponentType | undefined;
  return function Lazy() {
    const [Content, show] = useState(() => Loaded);
    useEffect(() => {
      if (!Content) void load().then((module) => show(() => (Loaded = module.default)));
    }, [Content]);
    return Content ? <Content /> : <Loader />;
  };
}
