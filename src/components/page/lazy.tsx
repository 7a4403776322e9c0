import { useEffect, useState, type ComponentType } from 'react';
import { Loader } from '#/components/basics/Loader';
import { Failed } from '#/components/page/Notice';

export type LazyScreen = ComponentType & {
  /** Has the code there before the screen is first drawn. */
  preload?: () => Promise<void>;
};

/**
 * A screen whose code is loaded when it is first opened. React's own `lazy` holds a loader up for 300 ms, however soon
 * the code is there; on a phone it is there at once. In a browser it may not come at all, and can be asked for again.
 */
export function lazy(load: () => Promise<{ default: ComponentType }>): LazyScreen {
  let loaded: ComponentType | undefined;
  const preload = async () => {
    loaded = (await load()).default;
  };
  function Lazy() {
    const [Content, show] = useState(() => loaded);
    const [failed, setFailed] = useState(false);
    useEffect(() => {
      if (Content || failed) return;
      preload().then(
        () => show(() => loaded),
        () => setFailed(true),
      );
    }, [Content, failed]);
    if (failed) return <Failed onRetry={() => setFailed(false)} />;
    return Content ? <Content /> : <Loader />;
  }
  return Object.assign(Lazy, { preload });
}
